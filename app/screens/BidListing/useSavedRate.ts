/*
 * Gives the shipping rate saved for bids on a listing, whether it holds, and the error of the
 * purchase it belongs to. The same request serves the five-minute refresh and useRatesOfPlan, and
 * its answer comes back through the store.
 */
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useRatesOfPlan } from '../../components/buying/useRatesOfPlan.ts'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import { isRateRefused } from '../../domain/orders/purchase.ts'
import { refreshShippingRates } from '../../store/buying/checkout.ts'
import { selectIsRateHeld, selectPurchase, selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'

/** The rate that was chosen for bids, and whether it holds: that is asked whenever the form comes into view. */
export function useSavedRate(listingId: string) {
  const dispatch = useDispatch()
  const purchaseId = purchaseIdOf({ listingId, isAuction: true })
  const rate = useSelector(state => selectSavedRate(state, listingId))
  const isHeld = useSelector(state => selectIsRateHeld(state, listingId))
  const { error } = useSelector(state => selectPurchase(state, purchaseId))
  const ask = useCallback(() => {
    // Without a chosen rate there is no address to ask with, so nothing is sent.
    if (rate) dispatch(refreshShippingRates(purchaseId, { listingId, addressTo: rate.shippingAddressTo }))
  }, [dispatch, purchaseId, listingId, rate])
  // A refused rate is an answer and not a failed read, so it is kept from useFresh; callers still
  // get the error.
  useFresh(ask, { every: 300_000, error: isRateRefused(error) ? null : error })
  useRatesOfPlan(purchaseId, ask)
  return { rate, isHeld, error }
}
