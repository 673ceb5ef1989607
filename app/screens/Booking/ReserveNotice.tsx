import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { BASE, materialTheme } from '../../components/theme.ts'
import { useClock } from '../../components/useClock.ts'
import { getDeadline } from '../../domain/orderActions.ts'
import { getTimeLeft } from '../../domain/timeLeft.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

/** An auction ended below what its seller wanted: they can still take the bid for a while. */
export const ReserveNotice = ({ order, role }: OrderProps) => {
  const end = getDeadline(order)
  return (
    <View style={styles.notice}>
      <AppText center color={COLORS.PRIMARY}>
        {t(`screen:booking:${role === 'provider' ? 'seller' : 'customer'}ReserveRequestDisclaimer`)}
      </AppText>
      {role === 'provider' && end && <Countdown end={end} />}
    </View>
  )
}

const Countdown = ({ end }: { end: number }) => {
  const left = useClock(now => {
    const time = getTimeLeft(end, now)
    return t(time.days > 0 ? 'screen:listing:CountdownDay' : 'screen:listing:CountdownHour', time)
  })
  return (
    <AppText bold center role="timer" style={styles.countdown}>
      {t('screen:booking:sellerReserveRequestDisclaimerTimer')}
      {left}
    </AppText>
  )
}

const styles = StyleSheet.create({
  notice: { padding: BASE, gap: BASE / 2, borderRadius: 12, backgroundColor: COLORS.SECONDARY_LIGHT },
  countdown: { fontVariant: ['tabular-nums'] },
})
