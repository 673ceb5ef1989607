import { use, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { refreshCurrentLiveAudience } from '../../../store/live/session.ts'
import { SupabaseContext } from './useRoom.ts'

/** The host's device counts who watches: its heartbeats tell everybody else. */
export function useAudienceReport() {
  const { liveId, isHost, room } = use(SupabaseContext)
  const dispatch = useDispatch()
  useEffect(() => {
    if (!isHost) return
    let reported: number | undefined
    const report = () => {
      const { present = [] } = room.state()
      if (present.length !== reported) dispatch(refreshCurrentLiveAudience(liveId, present.length))
      reported = present.length
    }
    report()
    return room.subscribe(report)
  }, [dispatch, liveId, isHost, room])
}
