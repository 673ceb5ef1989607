import { useEntry } from '../../components/live/channel/useEntry.ts'
import { useStay } from '../../components/live/channel/useStay.ts'
import { Room } from './Room.tsx'

export const ViewerRoom = ({ liveId }: { liveId: string }) => {
  useStay(liveId)
  useEntry(liveId)
  return <Room liveId={liveId} />
}
