import { tellRoomClosed } from '../../../components/live/tellRoomClosed.ts'
import { askFirst } from '../../../components/ui/sheets/askFirst.ts'
import { isAsking } from '../../../device/alert'
import { formatDollars } from '../../../domain/money.ts'
import { t } from '../../../i18n/t.ts'
import { fromHere } from '../../../navigation/service.ts'
import type { Stake } from './BidControls.tsx'

/** Asks whoever has not slid before it bids. They may answer when the room has closed. */
export function askToBid({ plant, amount }: Stake, bid: () => void) {
  // A phone takes a moment to show a question: a second tap meanwhile asks no other.
  if (isAsking()) return
  const answer = fromHere(bid)
  askFirst({ title: t('screen:live:ConfirmBid', { amount: formatDollars(amount), title: plant.title ?? '' }) }, () => {
    if (!answer()) tellRoomClosed(t('screen:live:NoBidTitle'))
  })
}
