import { useCallback, useLayoutEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { selectShipping } from '../../../store/live/purchaseSelectors.ts'
import { fetchUserShippingRates } from '../../../store/live/shipping.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { useFresh } from '../../ui/hooks/useFresh.ts'

/** Asks for the rates each time that somebody comes to choose. */
export function useLiveRates(liveId: string) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const hostId = useSelector(selectHostId(liveId))
  const { isLoading, error, ...found } = useSelector(selectShipping(liveId))
  const read = useCallback(() => {
    if (hostId) dispatch(fetchUserShippingRates(liveId, hostId))
  }, [dispatch, liveId, hostId])
  // Before anybody sees those of the last time.
  useLayoutEffect(read, [read])

  // What went with the connection comes with it. Nothing is replaced under the finger of whoever chooses.
  const readLacking = useCallback(() => {
    if (selectShipping(liveId)(getState()).rates.length === 0) read()
  }, [getState, liveId, read])
  useFresh(readLacking, { every: 60_000, isRead: true })
  return { ...found, isWaiting: isLoading || error !== null || !hostId }
}
