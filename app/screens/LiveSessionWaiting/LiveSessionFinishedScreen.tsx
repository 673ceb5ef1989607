import type { RouteParams } from '../../navigation/routes.ts'
import { ShowOver } from './ShowOver.tsx'

/** Where a room leads when its show ends. */
export const LiveSessionFinishedScreen = ({ route }: { route: { params?: RouteParams['LiveSessionFinished'] } }) => (
  <ShowOver liveId={route.params?.liveId ?? ''} />
)
