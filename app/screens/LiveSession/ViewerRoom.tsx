import { useEntry } from '../../components/live/channel/useEntry.ts'
import { Room } from './Room.tsx'

export const ViewerRoom = ({ liveId }: { liveId: string }) => {
  useEntry(liveId)
  return <Room liveId={liveId} />
}
