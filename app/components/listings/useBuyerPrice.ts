import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { fetchFees } from '../../store/app.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectBuyerPrice, selectFees } from '../../store/listings/listingSelectors.ts'

/** What buyers pay on top. Fees that start-up did not get are asked for again. */
export function useFees() {
  const dispatch = useDispatch()
  const fees = useSelector(selectFees)
  const isMissing = fees === undefined
  useEffect(() => {
    if (isMissing) dispatch(fetchFees())
  }, [dispatch, isMissing])
  return fees
}

/**
 * The price of a listing as this buyer sees it, on its page and on its cards. It follows the buyer: a record or fees
 * that arrive late correct it.
 */
export function useBuyerPrice(listingId: string) {
  useFees()
  return useSelector(selectBuyerPrice(listingId))
}
