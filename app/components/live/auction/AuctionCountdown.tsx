import { StyleSheet } from 'react-native'
import { clockText } from '../../../domain/time/clockText.ts'
import { t } from '../../../i18n/t.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { materialTheme } from '../../ui/theme.ts'

/** How long one can bid for a plant, by the second. */
export const AuctionCountdown = ({ end, isBig = false }: { end: number; isBig?: boolean }) => {
  const left = useClock(now => (now < end ? clockText((end - now) / 1000) : ''))
  const closed = t('screen:listing:Closed')
  return (
    <AppText
      center
      role="timer"
      bold={isBig}
      semiBold={!isBig}
      size={isBig ? 18 : 13}
      color={materialTheme.COLORS.URGENT}
      style={styles.countdown}
    >
      {left || (isBig ? closed : closed.toUpperCase())}
    </AppText>
  )
}

const styles = StyleSheet.create({ countdown: { minWidth: 50, fontVariant: ['tabular-nums'] } })
