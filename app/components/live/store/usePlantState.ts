import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getPlantState, unitsFor } from '../../../domain/live/plantState.ts'
import { useHeldUnits } from '../../listings/useHeldUnits.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useOpenShow } from '../channel/useRoom.ts'

/** How many of a plant this person can get: also what they have begun to pay, which is sold out for all others. */
export const useUnits = ({ listingId, quantity }: LiveListingEvent) => unitsFor(quantity, useHeldUnits(listingId))

/** What can be done with a plant now. */
export function usePlantState(plant: LiveListingEvent) {
  const { isInPracticeMode } = useOpenShow()
  const quantity = useUnits(plant)
  return useClock(now => getPlantState({ ...plant, quantity }, now, isInPracticeMode))
}
