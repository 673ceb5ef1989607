import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import type { RouteParams } from '../../navigation/routes.ts'
import { HostRoom } from './HostRoom.tsx'
import { ViewerRoom } from './ViewerRoom.tsx'

/** A plain control for each operation of a live show: developers and tests try them here. */
export const LiveSessionScreen = ({ route }: { route: { params?: RouteParams['LiveSession'] } }) => {
  const { liveId, isHost = false, shouldKeepPracticeMode } = route.params ?? {}
  return (
    <ScreenFrame back title="Live show">
      {!liveId ? null : isHost ? (
        <HostRoom key={liveId} liveId={liveId} shouldKeepPracticeMode={shouldKeepPracticeMode} />
      ) : (
        <ViewerRoom key={liveId} liveId={liveId} />
      )}
    </ScreenFrame>
  )
}
