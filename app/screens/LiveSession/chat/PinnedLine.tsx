import { useRoom } from '../../../components/live/channel/useRoom.ts'
import { LiveChatRow } from './LiveChatRow.tsx'

/** The line that hosts and moderators want everybody to read. */
export const PinnedLine = () => {
  const line = useRoom(room => room.pinnedMessage)
  return line && <LiveChatRow isPinned line={line} />
}
