import { useRoute } from '@react-navigation/native'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'

/** The purchase that this step is about; others may lie over and under it. */
export function usePurchase() {
  const params: Parameters<typeof purchaseIdOf>[0] & { purchaseId?: string } = useRoute().params ?? {}
  const { purchaseId = purchaseIdOf(params) } = params
  return { ...useSelector(state => selectPurchase(state, purchaseId)), purchaseId }
}
