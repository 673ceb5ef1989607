import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/useFresh.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { readInvoiceLines } from '../../store/invoiceLines.ts'

/** What is still to be billed. An earlier run of the app may have billed some of it, or another tab. */
export function useInvoiceLines() {
  const dispatch = useDispatch()
  const sellerId = useSelector(selectCurrentUserId)
  const read = useCallback(() => {
    if (sellerId) dispatch(readInvoiceLines())
  }, [dispatch, sellerId])
  useFresh(read, { every: 300_000 })
  const hasFullFeesForSeller = useSelector(({ invoiceLines }) => invoiceLines.hasFullFeesForSeller)
  const lines = useSelector(({ invoiceLines }) => invoiceLines.lines)
  // After a lost session somebody else may come.
  return { lines: sellerId ? lines : undefined, hasFullFeesForSeller }
}
