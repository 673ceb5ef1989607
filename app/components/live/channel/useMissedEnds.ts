import { useDispatch } from 'react-redux'
import type { Room } from '../../../domain/live/room.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useAskWhile } from './useAskWhile.ts'
import { useOpenShow, useRoom } from './useRoom.ts'

/** The services tell of an end after a second: whoever waits for so many milliseconds has missed it. */
const patience = 3000

const firstEnd = ({ plants }: Room) =>
  Math.min(...Object.values(plants).map(({ type, finishedAt }) => (type !== 'end-auction' && finishedAt) || Infinity))

/** A plant whose auction does not end is looked up until it has. */
export function useMissedEnds() {
  const { liveId, isHost, isInPracticeMode } = useOpenShow()
  const dispatch = useDispatch()
  const end = useRoom(firstEnd)
  const isMissed = useClock(now => now > end + patience) && !isInPracticeMode
  useAskWhile(isMissed, () => dispatch(retrieveLiveData(liveId, isHost)))
}
