import { useEntry } from '../../components/live/channel/useEntry.ts'
import { useStay } from '../../components/live/channel/useStay.ts'
import { Room } from './Room.tsx'
import { useTutorial } from '../../components/live/useTutorial.ts'

export const ViewerRoom = ({ liveId }: { liveId: string }) => {
  useStay(liveId)
  useEntry(liveId)
  useTutorial('show_viewer_live_session_tutorial')
  return <Room liveId={liveId} />
}
