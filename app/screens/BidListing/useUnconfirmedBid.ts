import { getMoney } from '../../domain/money.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** What this person has sent and nobody has taken yet, as they typed it. */
export function useUnconfirmedBid(listingId: string) {
  const userId = useSelector(selectCurrentUserId)
  const bid = useSelector(state => state.unconfirmedBids[listingId])
  return { userId, amount: bid?.customerId === userId ? String(getMoney(bid.bidAmount.amount)) : '' }
}
