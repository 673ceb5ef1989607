import { timeLeftText } from '../../i18n/timeLeftText.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { materialTheme } from '../ui/theme.ts'
import { StatusBadge } from './StatusBadge.tsx'

const { COLORS } = materialTheme
const soon = 3 * 60 * 60_000

/** Ticks by itself: the card around it is not drawn again. */
export const AuctionCountdownBadge = ({ auctionDate }: { auctionDate?: string }) => {
  const end = Date.parse(auctionDate ?? '')
  const text = useClock(now => timeLeftText(end, now))
  const isUrgent = useClock(now => end < now + soon)
  if (Number.isNaN(end)) return null
  return <StatusBadge icon="clock" text={text} style={steady} {...(isUrgent && urgent)} />
}

/** Digits are not equally wide: its edge would tremble. */
const steady = { minWidth: 86 }
const urgent = {
  color: COLORS.WHITE,
  style: { ...steady, backgroundColor: COLORS.URGENT, borderWidth: 1, borderColor: COLORS.WHITE },
}
