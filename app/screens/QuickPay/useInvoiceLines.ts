import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { useSelector } from '../../store/hooks.ts'
import { billingForm } from '../../store/selling/billing.ts'
import { readInvoiceLines } from '../../store/selling/invoiceLines.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** What is still to be billed. An earlier run of the app may have billed some of it, or another tab. */
export function useInvoiceLines() {
  const dispatch = useDispatch()
  const sellerId = useSelector(selectCurrentUserId)
  const read = useCallback(() => {
    if (sellerId) dispatch(readInvoiceLines())
  }, [dispatch, sellerId])
  const lines = useSelector(({ invoiceLines }) => invoiceLines.lines)
  const hasFullFeesForSeller = useSelector(({ invoiceLines }) => invoiceLines.hasFullFeesForSeller)
  const isSettled = useSelector(({ invoiceLines }) => invoiceLines.isSettled)
  const { isLoading: isBilling } = useSelector(selectSubmission(billingForm))
  // Whoever waits to change them hears soon whether they were billed.
  const isWaiting = !isSettled && !isBilling && lines?.some(({ isSent }) => isSent)
  useFresh(read, { every: isWaiting ? 10_000 : 300_000 })
  // After a lost session somebody else may come.
  return { lines: sellerId ? lines : undefined, hasFullFeesForSeller }
}
