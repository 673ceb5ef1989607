import { heldUnits } from '../../domain/orders/purchase.ts'
import { selectHeldOrder } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { useClock } from '../ui/hooks/useClock.ts'

/** How many plants an unpaid purchase of this person sets aside; they go back on sale by themselves. */
export function useHeldUnits(listingId: string) {
  const order = useSelector(selectHeldOrder(listingId))
  return useClock(now => heldUnits(order, now))
}
