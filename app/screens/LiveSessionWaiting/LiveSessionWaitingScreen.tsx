import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveIsFinished } from '../../store/live/showSelectors.ts'
import { ShowOver } from './ShowOver.tsx'
import { WaitingRoom } from './WaitingRoom.tsx'

/** Where somebody waits for a show to begin. Links and reminders lead here long after it has ended, too. */
export const LiveSessionWaitingScreen = ({ route }: { route: { params?: RouteParams['LiveSessionWaiting'] } }) => {
  const liveId = route.params?.liveId ?? ''
  const isOver = useSelector(selectLiveIsFinished(liveId))
  return isOver ? <ShowOver liveId={liveId} /> : <WaitingRoom liveId={liveId} />
}
