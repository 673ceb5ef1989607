/*
 * Offers the plant on screen for immediate purchase, either paid at once or in four parts through
 * Klarna. Both buttons share one state from useBuying, which allows a single purchase at a time:
 * the chosen button loads and the other is disabled until the state changes. A closed state
 * disables both.
 */
import { StyleSheet, View } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useBuying } from '../../../components/live/store/useBuying.ts'
import { useLivePrice } from '../../../components/live/store/useLivePrice.ts'
import { Button, type ButtonProps } from '../../../components/ui/Button.tsx'
import { KlarnaMarkIcon } from '../../../components/ui/pictures/KlarnaMarkIcon.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { selectUserIsVerified } from '../../../store/users/userSelectors.ts'

const { KLARNA, PRIMARY, SECONDARY, TRUE_BLACK, VERIFIED, WHITE } = materialTheme.COLORS

/** Two taps buy the plant on screen: one of these, and the answer. */
export const BuyButtons = ({ plant }: { plant: LiveListingEvent }) => {
  const { liveId } = useOpenShow()
  // Concerns the host of the show, not the buyer. For a verified host the first button takes on
  // the colours of the badge and shows it beside the price.
  const isVerified = useSelector(state => selectUserIsVerified(selectHostId(liveId)(state) ?? '')(state))
  const price = useLivePrice(plant)
  // While the state is 'paying', the first button loads and the second is disabled; with
  // 'payingInFour' it is the other way round. The loading button isn't marked as disabled, so it
  // keeps its full opacity.
  const { state, buy, buyInFour } = useBuying(plant.listingId)
  const isClosed = state === 'closed'
  return (
    <View style={styles.row}>
      <Pill
        iconRight
        icon={isVerified && <VerifiedBadge color={WHITE} tickColor={VERIFIED} />}
        title={t('screen:listing:buyNowWithPrice', { price })}
        primaryColor={isVerified ? VERIFIED : SECONDARY}
        primaryTextColor={isVerified ? WHITE : PRIMARY}
        disabled={isClosed || state === 'payingInFour'}
        loading={state === 'paying'}
        onPress={buy}
      />
      <Pill
        icon={<KlarnaMarkIcon width={14} height={14} fill={TRUE_BLACK} />}
        title={t('screen:live:Klarna')}
        primaryColor={KLARNA}
        primaryTextColor={TRUE_BLACK}
        disabled={isClosed || state === 'paying'}
        loading={state === 'payingInFour'}
        onPress={buyInFour}
      />
    </View>
  )
}

/**
 * The shared look of both buttons. The caller's props are spread last and override these defaults,
 * so a containerStyle passed in would replace the shared width and the fading rather than add to
 * them.
 */
const Pill = (props: ButtonProps & { title: string }) => (
  <Button
    aria-label={props.title}
    noPadding
    disableWithPrimayStyle
    height={44}
    fontSize={14}
    containerStyle={[styles.pill, props.disabled && styles.off]}
    {...props}
  />
)

/**
 * With flex 1 and no fixed width, the two pills split the row evenly, whatever the length of their
 * titles.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BASE / 2 },
  pill: { flex: 1, width: 'auto' },
  off: { opacity: 0.5 },
})
