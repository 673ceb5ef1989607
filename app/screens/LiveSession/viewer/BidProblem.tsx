/*
 * Turns the reason why a bid failed into a line of text, shown as an alert and also announced.
 * Without a reason it renders nothing.
 */
import { StyleSheet } from 'react-native'
import { useAnnouncement } from '../../../components/ui/hooks/useAnnouncement.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import type { BidFailure } from '../../../domain/live/bidding.ts'
import { t } from '../../../i18n/t.ts'

/**
 * Has one entry for each reason this can be given. The lookup is typed by BidFailure, so a new
 * reason there fails the type check until it has a text here.
 */
const texts = { low: 'screen:live:AmountLow', late: 'screen:live:BidLate', lost: 'screen:live:BidLost' } as const

/** Tells a bidder why their bid does not lead. */
export const BidProblem = ({ why }: { why?: BidFailure }) => {
  const text = why && t(texts[why])
  // Stands before the early return, because hooks must run on every render; with no problem it
  // gets undefined.
  useAnnouncement(text)
  if (!text) return null
  return (
    <AppText bold center role="alert" aria-live="polite" size={16} color={URGENT} style={styles.problem}>
      {text}
    </AppText>
  )
}

const { URGENT, WHITE } = materialTheme.COLORS

const styles = StyleSheet.create({
  problem: {
    alignSelf: 'stretch',
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderRadius: BASE,
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
})
