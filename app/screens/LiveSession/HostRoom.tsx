import { useEntry } from '../../components/live/channel/useEntry.ts'
import { useHeartbeat } from '../../components/live/channel/useHeartbeat.ts'
import { useHostPractice } from '../../components/live/channel/useHostPractice.ts'
import { useStay } from '../../components/live/channel/useStay.ts'
import { useTutorial } from '../../components/live/useTutorial.ts'
import { useAskBeforeLeaving } from './host/useAskBeforeLeaving.ts'
import { Room } from './Room.tsx'
import { RoomFailureOf } from './RoomFailure.tsx'
import { RoomWaiting } from './RoomWaiting.tsx'

interface Props {
  liveId: string
  shouldKeepPracticeMode?: boolean
}

export const HostRoom = ({ liveId, shouldKeepPracticeMode }: Props) => {
  useStay(liveId)
  useEntry(liveId, true)
  useTutorial('show_host_live_session_tutorial')
  const isInPracticeMode = useHostPractice(liveId, shouldKeepPracticeMode)
  useHeartbeat(liveId, isInPracticeMode === false)
  useAskBeforeLeaving(isInPracticeMode === false)
  if (isInPracticeMode === undefined) {
    return (
      <RoomWaiting>
        <RoomFailureOf liveId={liveId} />
      </RoomWaiting>
    )
  }
  return <Room isHost liveId={liveId} isInPracticeMode={isInPracticeMode} />
}
