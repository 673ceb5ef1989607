import { useLayoutEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../../../store/hooks.ts'
import { selectShipping } from '../../../store/live/purchaseSelectors.ts'
import { fetchUserShippingRates } from '../../../store/live/shipping.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'

/** Asks for the rates each time that somebody comes to choose. */
export function useLiveRates(liveId: string) {
  const dispatch = useDispatch()
  const hostId = useSelector(selectHostId(liveId))
  const { isLoading, ...found } = useSelector(selectShipping(liveId))
  // Before anybody sees those of the last time.
  useLayoutEffect(() => {
    if (hostId) dispatch(fetchUserShippingRates(liveId, hostId))
  }, [dispatch, liveId, hostId])
  return { ...found, isWaiting: isLoading || !hostId }
}
