import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { updateLiveAt } from '../../../store/live/session.ts'
import { comeTo } from './comeTo.ts'

const minute = 60_000

/** Tells everybody that the show goes on, also while its host looks at something else, and when its host leaves it. */
export function useHeartbeat(liveId: string, isOnAir: boolean) {
  const dispatch = useDispatch()
  useEffect(() => {
    if (!isOnAir) return
    const leave = comeTo(`air ${liveId}`)
    dispatch(updateLiveAt(liveId, true))
    const timer = setInterval(() => dispatch(updateLiveAt(liveId, false)), minute)
    return () => {
      clearInterval(timer)
      leave(() => dispatch(updateLiveAt(liveId, false, false, true)))
    }
  }, [dispatch, liveId, isOnAir])
}
