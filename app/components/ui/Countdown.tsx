import { StyleSheet } from 'react-native'
import { timeLeftText } from '../../i18n/timeLeftText.ts'
import { useClock } from './hooks/useClock.ts'
import { AppText, type AppTextProps } from './text/AppText.tsx'

interface Props extends Omit<AppTextProps, 'children'> {
  /** What happens then. */
  label: string
  end: number
}

/** How long something is still possible, by the second. */
export const Countdown = ({ label, end, ...text }: Props) => {
  const left = useClock(now => timeLeftText(end, now))
  return (
    <AppText center role="timer" {...text} style={styles.countdown}>
      {label}
      {left}
    </AppText>
  )
}

const styles = StyleSheet.create({ countdown: { fontVariant: ['tabular-nums'] } })
