import { useEntry } from '../../components/live/channel/useEntry.ts'
import { useHeartbeat } from '../../components/live/channel/useHeartbeat.ts'
import { useHostPractice } from '../../components/live/channel/useHostPractice.ts'
import { useStay } from '../../components/live/channel/useStay.ts'
import { PageLoader } from '../../components/ui/page/PageLoader.tsx'
import { Room } from './Room.tsx'

interface Props {
  liveId: string
  shouldKeepPracticeMode?: boolean
}

export const HostRoom = ({ liveId, shouldKeepPracticeMode }: Props) => {
  useStay(liveId)
  useEntry(liveId, true)
  const isInPracticeMode = useHostPractice(liveId, shouldKeepPracticeMode)
  useHeartbeat(liveId, isInPracticeMode === false)
  if (isInPracticeMode === undefined) return <PageLoader />
  return <Room isHost liveId={liveId} isInPracticeMode={isInPracticeMode} />
}
