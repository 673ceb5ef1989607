import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { fetchFees } from '../store/app.ts'
import { selectBuyerPrice, selectFees } from '../store/listingSelectors.ts'
import type { RootState } from '../store/root.ts'

/**
 * The price of a listing as this buyer sees it, on its page and on its cards. It follows the buyer: a record or fees
 * that arrive late correct it, and fees that start-up did not get are asked for again.
 */
export function useBuyerPrice(listingId: string) {
  const dispatch = useDispatch()
  const knowsFees = useSelector((state: RootState) => selectFees(state) !== undefined)
  useEffect(() => {
    if (!knowsFees) dispatch(fetchFees())
  }, [dispatch, knowsFees])
  return useSelector(selectBuyerPrice(listingId))
}
