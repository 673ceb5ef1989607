import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { pauseAfter } from '../../../device/lifecycle/keepTrying'
import { retryLater } from '../../../device/lifecycle/retryLater'
import type { Room } from '../../../domain/live/room.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useOpenShow, useRoom } from './useRoom.ts'

/** The services tell of an end after a second: whoever waits for so many milliseconds has missed it. */
const patience = 5000

const firstEnd = ({ plants }: Room) =>
  Math.min(...Object.values(plants).map(({ type, finishedAt }) => (type !== 'end-auction' && finishedAt) || Infinity))

/** What is said on the channel can get lost: a plant whose auction does not end is looked up until it has. */
export function useMissedEnds() {
  const { liveId, isHost, isInPracticeMode } = useOpenShow()
  const dispatch = useDispatch()
  const end = useRoom(firstEnd)
  const isMissed = useClock(now => now > end + patience) && !isInPracticeMode
  useEffect(() => {
    if (!isMissed) return
    let stop: () => void
    const ask = (pause?: number) => {
      dispatch(retrieveLiveData(liveId, isHost))
      const next = pauseAfter(pause)
      stop = retryLater(next, () => ask(next))
    }
    ask()
    return () => stop()
  }, [dispatch, liveId, isHost, isMissed])
}
