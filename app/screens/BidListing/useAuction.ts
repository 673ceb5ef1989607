/*
 * Gathers the state of one auction for the bid form: its phase, its end, how the current user
 * stands and what came of it. The clock and the off-sale flag give the phase, and the phase sets
 * how often the listing is read again: each minute while open, each second while closing, every
 * five seconds once over.
 */
import { useFreshListing } from '../../components/listings/useFreshListing.ts'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { getAuctionPhase, getStanding } from '../../domain/buying/bids.ts'
import { isToPay } from '../../domain/orders/purchase.ts'
import { selectAgreedOrder } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuctionDate, selectBidHistory, selectIsOffSale } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** Just after the end the marketplace still sees to the orders. */
const pauses = { open: 60_000, closing: 1000, over: 5000 }

/** How far an auction is and how it stands for whoever looks; it follows the other bidders. */
export function useAuction(listingId: string) {
  const endsAt = useSelector(selectAuctionDate(listingId))
  const isOffSale = useSelector(selectIsOffSale(listingId))
  const time = useClock(now => getAuctionPhase(endsAt, now))
  // Off sale wins over the clock, and the end is then withheld from the result as well.
  const phase = isOffSale ? 'over' : time

  useFreshListing(listingId, { every: pauses[phase] })

  const history = useSelector(selectBidHistory(listingId))
  const standing = getStanding(history, useSelector(selectCurrentUserId))
  const isOld = useSelector(state => Boolean(state.listingScreen.reads[listingId]?.error))
  const order = useSelector(selectAgreedOrder(listingId))
  // Without an agreed order there is no outcome; an order that is still to be paid means won.
  const outcome = order && (isToPay(order) ? 'won' : 'undecided')
  return { phase, endsAt: isOffSale ? undefined : endsAt, standing, isOld, outcome, orderId: order?._id } as const
}
export type Auction = ReturnType<typeof useAuction>
