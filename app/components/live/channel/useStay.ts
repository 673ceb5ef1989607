import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { keepAwake } from '../../../device/lifecycle/keepAwake'
import { resetLiveData } from '../../../store/live/room.ts'

/** While somebody is in a room their screen stays on, and afterwards nothing of it is kept. */
export function useStay(liveId: string) {
  const dispatch = useDispatch()
  useEffect(keepAwake, [])
  useEffect(() => () => void dispatch(resetLiveData(liveId)), [dispatch, liveId])
}
