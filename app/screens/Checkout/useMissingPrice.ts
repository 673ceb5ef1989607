import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { retryLater } from '../../device/lifecycle/retryLater'
import { previewOrder } from '../../store/buying/checkout.ts'
import { selectNextStep } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { usePurchase } from './usePurchase.ts'

/** Asks for a price that nobody asked for yet, and again for one that no connection brought. */
export function useMissingPrice() {
  const dispatch = useDispatch()
  const { purchaseId, isPreviewing, errorPreview } = usePurchase()
  const step = useSelector(state => selectNextStep(state, purchaseId))
  const isMissing = step?.kind === 'wait' && !isPreviewing
  const isCutOff = errorPreview?.status === 0
  useEffect(() => {
    const ask = () => void dispatch(previewOrder(purchaseId))
    if (isMissing) ask()
    else if (isCutOff) return retryLater(60_000, ask)
  }, [dispatch, purchaseId, isMissing, isCutOff])
}
