/*
 * Puts a plant into one line of text: title, price, quantity left, state and description. The
 * state comes from usePlantState and is looked up in a table of words, while the price goes
 * through dollars, which other components share.
 */
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { formatMoney } from '../../../domain/money.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { USDCurrency } from '../../../domain/currencies.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import type { PlantState } from '../../../domain/live/plantState.ts'

/**
 * The Record type asks for words for each PlantState, so a state added there without an entry here
 * does not compile.
 */
const words: Record<PlantState, string> = {
  free: 'for sale',
  running: 'auction runs',
  ending: 'auction ends',
  soldOut: 'sold out',
}

/**
 * The amount is in cents, as the form for plants makes it, and a missing one counts as 0.
 */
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
