import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { keepAwake } from '../../../device/lifecycle/keepAwake'
import { resetLiveData } from '../../../store/live/room.ts'
import { comeTo } from './comeTo.ts'

/** While somebody is in a room their screen stays on, and afterwards nothing of it is kept. */
export function useStay(liveId: string) {
  const dispatch = useDispatch()
  useEffect(keepAwake, [])
  useEffect(() => {
    const leave = comeTo(`room ${liveId}`)
    return () => leave(() => dispatch(resetLiveData(liveId)))
  }, [dispatch, liveId])
}
