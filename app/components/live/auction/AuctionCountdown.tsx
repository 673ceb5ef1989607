import { StyleSheet } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { clockText } from '../../../domain/time/clockText.ts'
import { t } from '../../../i18n/t.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { materialTheme } from '../../ui/theme.ts'

interface Props {
  plant: LiveListingEvent
  isBig?: boolean
}

/** How long one can bid for a plant, by the second; nothing before its auction. */
export const AuctionCountdown = ({ plant, isBig = false }: Props) => {
  const { finishedAt } = plant
  // The services may say that it is over a little before that time here.
  const left = useClock(now =>
    finishedAt !== undefined && getPlantState(plant, now) === 'running' ? clockText((finishedAt - now) / 1000) : '',
  )
  if (finishedAt === undefined) return null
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
