import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useUserPaymentSettings } from '../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { handleShareLiveSession } from '../../components/live/handleShareLiveSession.ts'
import { useSending } from '../../components/live/useSending.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../components/ui/sheets/ScreenSheet.tsx'
import { Reach } from '../../components/ui/sheets/SheetStage.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useDialogFocus } from '../../device/input/dialogFocus'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { RoundAction } from './RoundAction.tsx'
import { ShowInformation } from './ShowInformation.tsx'

/** How much of it is seen at first: what one can do. */
export const firstStop = 134
const height = 500

type Sheet = React.ComponentProps<typeof ScreenSheet>
interface Props extends Pick<Sheet, 'isOpen' | 'close'>, Required<Pick<Sheet, 'up'>> {
  show?: LiveShow
}

/** Beside the page of a show that is yet to come: what one can do meanwhile, and all that there is to know of it. */
export const WaitingActionsSheet = ({ show, ...sheet }: Props) => {
  const { height: screen } = useWindowDimensions()
  const { openSettingsModal, openStoreModal } = useUserPaymentSettings()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const { loading, onPress } = useSending(() => handleShareLiveSession(show?.id ?? '', { type: 'preview' }))
  const room = useBottomRoom()
  const information = useDialogFocus(sheet.up[0])
  return (
    <ScreenSheet
      {...sheet}
      isBeside
      aria-label={t('screen:live:LiveAndShippingInformation')}
      top={Math.max(100, screen - height)}
      rest={firstStop + useBottomRoom(0).paddingBottom}
    >
      <View style={styles.actions}>
        <RoundAction title={t('screen:form:Share')} icon={icons.share} isBusy={loading} onPress={onPress} />
        {isSignedIn && <RoundAction title={t('screen:form:Wallet')} icon={icons.wallet} onPress={openSettingsModal} />}
        <RoundAction title={t('screen:form:Store')} icon={icons.store} onPress={openStoreModal} />
      </View>
      {/* Below the end of the screen no keyboard shall get lost in it. */}
      <Reach isCovered={!sheet.up[0]}>
        <ScrollView contentContainerStyle={[styles.content, room]}>
          <View ref={information}>{show && <ShowInformation show={show} />}</View>
        </ScrollView>
      </Reach>
    </ScreenSheet>
  )
}

const icons = {
  share: { family: 'Feather', name: 'share' },
  wallet: { family: 'Feather', name: 'credit-card' },
  store: { family: 'Entypo', name: 'shop' },
} as const

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingTop: BASE / 2,
    paddingBottom: BASE,
    borderBottomWidth: 1,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
  },
  content: { padding: BASE },
})
