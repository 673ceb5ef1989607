import { logAddPaymentMethod } from '../../device/monitoring/analytics'
import type { ChosenCard } from '../../navigation/routes.ts'
import { chooseCard } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { useStore } from '../../store/hooks.ts'

/** For the card pages: takes the card that is to pay. */
export function useSetCard(purchaseId: string) {
  const { dispatch, getState } = useStore()
  return (chosen: ChosenCard) => {
    const { card, preview, listingId } = selectPurchase(getState(), purchaseId)
    const listing = getState().entities.listings[listingId]
    dispatch(chooseCard(purchaseId, chosen))
    if (!card && preview && listing) logAddPaymentMethod(preview.attributes, listing)
  }
}
