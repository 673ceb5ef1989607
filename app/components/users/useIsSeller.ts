import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../../store/hooks.ts'
import { selectIsSeller } from '../../store/listings/listingSelectors.ts'
import { fetchMyListings } from '../../store/selling/myListings.ts'
import { useKeepTrying } from '../ui/hooks/useKeepTrying.ts'

/** Whether the person sells, as their own listings tell; undefined until it is known, or could not be found out. */
export function useIsSeller() {
  const dispatch = useDispatch()
  const isSeller = useSelector(selectIsSeller)
  const { error, result } = useSelector(state => state.MyListingsScreen)
  const [isAnswered, setIsAnswered] = useState(false)
  if (result && !isAnswered) setIsAnswered(true)
  useKeepTrying(
    error,
    useCallback(() => void dispatch(fetchMyListings({ isNewSearch: true })), [dispatch]),
  )
  return isSeller || isAnswered ? isSeller : undefined
}
