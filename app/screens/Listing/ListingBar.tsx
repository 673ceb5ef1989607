import { useRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { ListingCountdown } from '../../components/listings/ListingCountdown.tsx'
import { ReportActionSheet } from '../../components/listings/ReportActionSheet.tsx'
import { openEditor } from '../../components/selling/openEditor.ts'
import { Above } from '../../components/ui/Above.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { leave } from '../../components/ui/page/leave.ts'
import type { ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import {
  selectAuctionDate,
  selectAuthorId,
  selectIsQuickSell,
  selectOwnToCurrentUser,
} from '../../store/listings/listingSelectors.ts'
import { selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { onPhotos } from './onPhotos.ts'
import { RoundButton } from './RoundButton.tsx'
import { buttonSize, useHeaderSize } from './useHeaderSize.ts'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  /** How much the bar has a ground of its own: none over the photos. */
  ground: Animated.AnimatedInterpolation<number>
}

/** Stays at the top while the photos slide away below it. */
export const ListingBar = ({ listingId, ground }: Props) => {
  const { barTop, barHeight } = useHeaderSize()
  const isNarrow = useIsNarrow()
  const sheet = useRef<ActionSheetHandle>(null)
  const endsAt = useSelector(selectAuctionDate(listingId))
  const isOwn = useSelector(selectOwnToCurrentUser(listingId))
  const isOthers = useSelector(selectIsSomebodyElse(useSelector(selectAuthorId(listingId))))

  return (
    <Above style={[styles.bar, { height: barHeight, paddingTop: barTop }]}>
      <Animated.View style={[styles.ground, { opacity: ground }]} />
      <RoundButton
        aria-label={t('screen:form:Back')}
        icon={{ family: 'Feather', name: 'chevron-left' }}
        onPress={leave}
      />
      {endsAt && (
        <View style={[styles.countdown, isNarrow && [styles.below, { top: barHeight }]]}>
          <Icon family="Feather" name="clock" size={16} color={COLORS.ICON} />
          <ListingCountdown endsAt={endsAt} />
        </View>
      )}
      {isOwn ? (
        <EditButton listingId={listingId} />
      ) : (
        isOthers && (
          <RoundButton
            aria-label={t('screen:user:Report')}
            icon={{ family: 'Feather', name: 'more-horizontal' }}
            onPress={() => sheet.current?.show()}
          />
        )
      )}
      <ReportActionSheet ref={sheet} onlyReport path={`/l/${listingId}`} />
    </Above>
  )
}

/** An invoice is not edited: its seller closes it, and bills anew. */
const EditButton = ({ listingId }: { listingId: string }) =>
  useSelector(selectIsQuickSell(listingId)) ? (
    <RoundButton
      aria-label={t('screen:myListings:QuickPayMyInvoices')}
      icon={{ family: 'Feather', name: 'file-text' }}
      onPress={() => navigate('MyQuickListings')}
    />
  ) : (
    <RoundButton
      aria-label={t('screen:form:Edit')}
      icon={{ family: 'Feather', name: 'edit-2' }}
      onPress={() => openEditor({ listingId })}
    />
  )

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: BASE,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
  },
  ground: {
    position: 'absolute',
    inset: 0,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
    pointerEvents: 'none',
  },
  countdown: {
    height: buttonSize,
    paddingHorizontal: BASE,
    gap: BASE / 2,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: buttonSize / 2,
    ...onPhotos,
  },
  below: { position: 'absolute', left: BASE },
})
