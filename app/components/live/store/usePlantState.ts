import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { useHeldUnits } from '../../listings/useHeldUnits.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useOpenShow } from '../channel/useRoom.ts'

/** What can be done with a plant now. One that this person has begun to pay is not sold out for them. */
export function usePlantState(plant: LiveListingEvent) {
  const { isInPracticeMode } = useOpenShow()
  const { quantity = 0 } = plant
  const held = useHeldUnits(plant.listingId)
  return useClock(now => getPlantState({ ...plant, quantity: quantity + held }, now, isInPracticeMode))
}
