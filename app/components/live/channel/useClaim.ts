import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { retryLater } from '../../../device/lifecycle/retryLater'
import type { LiveUsersEvent } from '../../../domain/live/events.ts'
import { refreshLive, type retrieveLiveData } from '../../../store/live/room.ts'
import { useLiveEvents, useOpenShow } from './useRoom.ts'

const tries = 5
const second = 1000

/**
 * Looks up what somebody has said, from when the answer is called. Hundreds may hear it at once, so each device asks at a
 * moment of its own; and whoever says it saves it a moment later, or much later on a bad connection.
 */
export function useLookUp(ask: () => void) {
  const [left, setLeft] = useState(0)
  const run = useEffectEvent(ask)
  useEffect(() => {
    if (!left) return
    const pause = left === tries ? 2 * Math.random() : 2 ** (tries - left)
    return retryLater(pause * second, () => {
      run()
      setLeft(left - 1)
    })
  }, [left])
  return () => setLeft(tries)
}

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
  const lookUp = useLookUp(() => dispatch(ask(liveId)))
  useLiveEvents(({ event, payload }) => {
    if (event === 'users' && isClaim(payload)) lookUp()
  })
}
