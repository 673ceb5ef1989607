import { ScrollView, StyleSheet, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { now } from '../../../device/clock'
import { calculateTotalSeconds, convertSecondsToHoursAndMinutes } from '../../../domain/live/airTime.ts'
import { convertSecondsToPods, getPodCosts } from '../../../domain/live/podCosts.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectShow } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { selectUserFreePods } from '../../../store/users/userSelectors.ts'

const { NIGHT, SUCCESS, WHITE } = materialTheme.COLORS

/** How long the host has been on air, and what that costs. */
export const LiveTimerSheet = () => {
  const { liveTimerModal, closeLiveTimerModal } = useLive()
  return (
    <ScreenSheet
      isFitted
      aria-label={t('screen:live:TimeOnAir')}
      ground={NIGHT}
      isOpen={liveTimerModal}
      close={closeLiveTimerModal}
    >
      <Figures />
    </ScreenSheet>
  )
}

const Figures = () => {
  const { liveId } = useLive()
  const { liveTimeHistory: history = [] } = useSelector(selectShow(liveId))
  const freePods = useSelector(state => selectUserFreePods(selectCurrentUserId(state))(state))
  const seconds = calculateTotalSeconds(history)
  const { hours, minutes } = convertSecondsToHoursAndMinutes(seconds)
  const pods = convertSecondsToPods(seconds)
  // A stretch that has just begun counts only where there is no other.
  const { startAt = now() } = history.find(({ lastAt }) => lastAt) ?? history[0] ?? {}
  const { live, next } = getPodCosts(startAt, pods, freePods)
  return (
    <ScrollView contentContainerStyle={[styles.content, useBottomRoom()]}>
      <AppText semiBold size={26} color={WHITE}>{`${hours}h:${minutes}m`}</AppText>
      <AppText center color={WHITE}>
        {t('screen:live:PodsUsed', { pods })}
      </AppText>
      <View style={styles.costs}>
        <Cost title={t('screen:live:LiveCost')} cents={live} />
        <Cost title={t('screen:live:NextPod')} cents={next} free={t('screen:live:FreePod')} />
      </View>
    </ScrollView>
  )
}

const Cost = ({ title, cents, free }: { title: string; cents: number; free?: string }) => {
  const color = cents > 0 ? WHITE : SUCCESS
  return (
    <View style={styles.cost}>
      <AppText semiBold size={22} color={color}>
        {(cents === 0 && free) || formatMoney(usd(cents))}
      </AppText>
      <AppText size={16} color={color}>
        {title}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: BASE / 2, paddingHorizontal: BASE },
  costs: { alignSelf: 'stretch', flexDirection: 'row', paddingTop: BASE / 2 },
  cost: { flex: 1, alignItems: 'center' },
})
