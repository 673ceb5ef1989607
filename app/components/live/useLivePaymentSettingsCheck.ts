import { useSelector } from '../../store/hooks.ts'
import { selectCurrentShippingRate } from '../../store/live/purchaseSelectors.ts'
import { selectCurrentUserHasDefaultPayment } from '../../store/users/currentUserSelectors.ts'

/** Whoever buys or bids in a show has chosen before how the plants are sent, and what pays. */
export function useLivePaymentSettingsCheck(liveId: string) {
  const selectedRate = useSelector(selectCurrentShippingRate(liveId))
  const hasDefaultPaymentMethod = useSelector(selectCurrentUserHasDefaultPayment)
  return { selectedRate, hasDefaultPaymentMethod, isMissingSettings: !selectedRate || !hasDefaultPaymentMethod }
}
