import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { usePresence } from '../../../components/live/channel/usePresence.ts'
import { HostAwayScreen } from './HostAwayScreen.tsx'
import { ShowCall } from './ShowCall.tsx'

/** The show as its viewers see it, of whom one can be on video with the host. */
export const ViewerVideo = () => {
  const { isParticipatingLiveStream } = useLive()
  const { hostJoined, hasHost } = usePresence()
  return hostJoined && !hasHost ? <HostAwayScreen /> : <ShowCall isOnStage={isParticipatingLiveStream} />
}
