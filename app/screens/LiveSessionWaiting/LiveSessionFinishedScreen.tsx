import { useState } from 'react'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveIsFinished } from '../../store/live/showSelectors.ts'
import { ShowOver } from './ShowOver.tsx'
import { WaitingRoom } from './WaitingRoom.tsx'

/** Where a room leads when its show ends. A host who has ended it by mistake may go on: then one can join it again. */
export const LiveSessionFinishedScreen = ({ route }: { route: { params?: RouteParams['LiveSessionFinished'] } }) => {
  const liveId = route.params?.liveId ?? ''
  // The host's word that it is over comes before that is saved.
  const isOver = useSelector(selectLiveIsFinished(liveId))
  const [wasOver, setWasOver] = useState(isOver)
  if (isOver && !wasOver) setWasOver(true)
  return wasOver && !isOver ? <WaitingRoom liveId={liveId} /> : <ShowOver liveId={liveId} />
}
