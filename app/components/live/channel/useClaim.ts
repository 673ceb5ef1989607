import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { retryLater } from '../../../device/lifecycle/retryLater'
import type { LiveUsersEvent } from '../../../domain/live/events.ts'
import { refreshLive, type retrieveLiveData } from '../../../store/live/room.ts'
import { useLiveEvents, useOpenShow } from './useRoom.ts'

/** Whoever says it saves it a moment later. */
const tries = 5
const pause = 700

/**
 * Anybody can say on the channel that a show is over, or who moderates it. Only the show's own listing knows: it is asked
 * for some seconds. Of what no listing tells, `ask` reads the record.
 */
export function useClaim(
  isClaim: (said: LiveUsersEvent) => boolean,
  ask: typeof refreshLive | typeof retrieveLiveData = refreshLive,
) {
  const { liveId } = useOpenShow()
  const dispatch = useDispatch()
  const [left, setLeft] = useState(0)
  useLiveEvents(({ event, payload }) => {
    if (event === 'users' && isClaim(payload)) setLeft(tries)
  })
  useEffect(() => {
    if (!left) return
    dispatch(ask(liveId))
    return retryLater(pause * (tries + 1 - left), () => setLeft(left - 1))
  }, [dispatch, ask, liveId, left])
}
