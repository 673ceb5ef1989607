import { AppText } from '../../../components/ui/text/AppText.tsx'
import { useHeldUnits } from '../../../components/listings/useHeldUnits.ts'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { formatMoney } from '../../../domain/money.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { USDCurrency } from '../../../domain/currencies.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import { getPlantState, type PlantState } from '../../../domain/live/plantState.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'

const words: Record<PlantState, string> = {
  free: 'for sale',
  running: 'auction runs',
  ending: 'auction ends',
  soldOut: 'sold out',
}

export function usePlantState(plant: LiveListingEvent) {
  const { isInPracticeMode } = useOpenShow()
  const { quantity = 0 } = plant
  const held = useHeldUnits(plant.listingId)
  return useClock(now => getPlantState({ ...plant, quantity: quantity + held }, now, isInPracticeMode))
}

export const dollars = (amount = 0) => formatMoney({ amount, currency: USDCurrency.id })

/** What a plant is, and how it stands. */
export const PlantLine = ({ plant }: { plant: LiveListingEvent }) => {
  const { title, price, quantity, isAuction } = plant
  const state = usePlantState(plant)
  return (
    <AppText>
      {`${title}, ${isAuction ? 'auction from ' : ''}${dollars(price)}, ${quantity} left, ${words[state]}, ${getLiveListingDesc(plant)}`}
    </AppText>
  )
}
