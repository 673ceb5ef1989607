import { StyleSheet } from 'react-native'
import { getTimeLeft } from '../domain/timeLeft.ts'
import { t } from '../i18n/t.ts'
import { AppText, type AppTextProps } from './AppText.tsx'
import { useClock } from './useClock.ts'

interface Props extends Omit<AppTextProps, 'children'> {
  /** What happens then. */
  label: string
  end: number
}

/** How long something is still possible, by the second. */
export const Countdown = ({ label, end, ...text }: Props) => {
  const left = useClock(now => {
    const time = getTimeLeft(end, now)
    return t(time.days > 0 ? 'screen:listing:CountdownDay' : 'screen:listing:CountdownHour', time)
  })
  return (
    <AppText center role="timer" {...text} style={styles.countdown}>
      {label}
      {left}
    </AppText>
  )
}

const styles = StyleSheet.create({ countdown: { fontVariant: ['tabular-nums'] } })
