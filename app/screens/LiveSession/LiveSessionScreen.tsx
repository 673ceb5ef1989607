import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsOthersShow } from '../../store/live/showSelectors.ts'
import { HostRoom } from './HostRoom.tsx'
import { ViewerRoom } from './ViewerRoom.tsx'

/** A plain control for each operation of a live show: developers and tests try them here. */
export const LiveSessionScreen = ({ route }: { route: { params?: RouteParams['LiveSession'] } }) => {
  const { liveId, isHost = false, shouldKeepPracticeMode } = route.params ?? {}
  // Somebody else may have signed in on the host's device.
  const isOthers = useSelector(selectIsOthersShow(liveId))
  return (
    <ScreenFrame back title="Live show">
      {!liveId ? null : isHost && !isOthers ? (
        <HostRoom key={liveId} liveId={liveId} shouldKeepPracticeMode={shouldKeepPracticeMode} />
      ) : (
        <ViewerRoom key={liveId} liveId={liveId} />
      )}
    </ScreenFrame>
  )
}
