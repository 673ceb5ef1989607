import { useClock } from '../../components/useClock.ts'
import { heldUnits } from '../../domain/purchase.ts'
import { selectHeldOrder } from '../../store/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentSoctk } from '../../store/listingSelectors.ts'

/** How many this person can have: what a purchase of theirs has set aside is still theirs to pay. */
export function useStock(listingId: string) {
  const stock = useSelector(selectCurrentSoctk(listingId))
  const order = useSelector(selectHeldOrder(listingId))
  const held = useClock(now => heldUnits(order, now))
  return stock === undefined ? undefined : stock + held
}
