import { useDispatch } from 'react-redux'
import { now } from '../../../device/clock'
import { getPlantState } from '../../../domain/live/plantState.ts'
import { endsEarly } from '../../../domain/live/room.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useAskWhile } from './useAskWhile.ts'
import { useLookUp } from './useClaim.ts'
import { useLiveEvents, useOpenShow, useRoom } from './useRoom.ts'

/** The services tell of an end after a second: whoever waits for so many milliseconds has missed it. */
const patience = 3000

/** A plant whose auction does not end is looked up until it has, and so is one that is said to have ended early. */
export function useMissedEnds() {
  const { liveId, isHost, isInPracticeMode } = useOpenShow()
  const dispatch = useDispatch()
  const plants = useRoom(room => room.plants)
  const isMissed = useClock(now =>
    Object.values(plants).some(
      plant =>
        getPlantState(plant, now, isInPracticeMode) === 'ending' &&
        getPlantState(plant, now - patience, isInPracticeMode) === 'ending',
    ),
  )
  const look = () => void dispatch(retrieveLiveData(liveId, isHost))
  useAskWhile(isMissed, look)
  const lookUp = useLookUp(look)
  useLiveEvents((event, before) => {
    if (!isInPracticeMode && endsEarly(before, event, now())) lookUp()
  })
}
