/*
 * Shows the time left of an auction, or that it is closed. On each tick the clock runs `countsOf`,
 * which packs the visible counts into one string; the component splits it again and draws a unit
 * for each count.
 */
import { StyleSheet, View } from 'react-native'
import { getTimeLeft, hasAuctionEnded } from '../../domain/time/timeLeft.ts'
import { t } from '../../i18n/t.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

/** As one value, so that the row draws again only when a count that it shows has changed. */
const countsOf = (end: string, now: number) => {
  // The empty string stands for an auction that is over; the component tests for it before it
  // splits.
  if (hasAuctionEnded(end, now)) return ''
  const { days, hours, minutes, seconds } = getTimeLeft(Date.parse(end), now)
  // The place in the string tells the unit, so without days an empty first entry keeps the hours
  // second. 2 days and 3:04:05 give '2:3:4', which changes once a minute; 3:04:05 alone gives
  // ':3:4:5'.
  return (days > 0 ? [days, hours, minutes] : ['', hours, minutes, seconds]).join(':')
}

/** The time left of an auction, ticking. */
export const ListingCountdown = ({ endsAt }: { endsAt: string }) => {
  const counts = useClock(now => countsOf(endsAt, now))
  if (!counts) return <AppText bold>{t('screen:listing:Closed')}</AppText>
  const [days, hours, minutes, seconds] = counts.split(':')
  return (
    <View accessible role="timer" style={styles.row}>
      <Unit count={days} letter={t('screen:listing:daysUnit')} />
      <Unit count={hours} letter={t('screen:listing:hoursUnit')} />
      <Unit count={minutes} letter={t('screen:listing:minutesUnit')} />
      <Unit count={seconds} letter={t('screen:listing:secondsUnit')} />
    </View>
  )
}

/**
 * The count is text by now, so '0' is still drawn, as in 0h 59m 58s. The empty days and the
 * missing seconds draw nothing.
 */
const Unit = ({ count, letter }: { count?: string; letter: string }) =>
  count && (
    <View style={styles.unit}>
      <AppText bold color={materialTheme.COLORS.PRIMARY} style={styles.count}>
        {count}
      </AppText>
      <AppText bold muted>
        {letter}
      </AppText>
    </View>
  )

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  unit: { flexDirection: 'row', paddingHorizontal: 2 },
  count: { fontVariant: ['tabular-nums'] },
})
