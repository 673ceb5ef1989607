import { useHeldUnits } from '../../components/listings/useHeldUnits.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentSoctk } from '../../store/listings/listingSelectors.ts'

/** How many this person can have: what a purchase of theirs has set aside is still theirs to pay. */
export function useStock(listingId: string) {
  const stock = useSelector(selectCurrentSoctk(listingId))
  const held = useHeldUnits(listingId)
  return stock === undefined ? undefined : stock + held
}
