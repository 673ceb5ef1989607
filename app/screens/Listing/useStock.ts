import { useSelector } from '../../store/hooks.ts'
import { selectCurrentSoctk } from '../../store/listingSelectors.ts'
import { useHeldUnits } from '../../components/listing/useHeldUnits.ts'

/** How many this person can have: what a purchase of theirs has set aside is still theirs to pay. */
export function useStock(listingId: string) {
  const stock = useSelector(selectCurrentSoctk(listingId))
  const held = useHeldUnits(listingId)
  return stock === undefined ? undefined : stock + held
}
