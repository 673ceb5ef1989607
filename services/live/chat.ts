import type { LiveChatMessage } from '../../app/domain/live/events.ts'
import type { Data } from '../../app/domain/records/records.ts'
import type { Show } from '../records.ts'

const keptLines = 200

/** The show with a line as it was sent, unless its speaker is muted or blocked. */
export const hearLine = (show: Show, { type, userId = '' }: LiveChatMessage, line: Data): Show => {
  if (show.mutedUsers.includes(userId) || show.blockedUsers.includes(userId)) return show
  if (type === 'unpin') return { ...show, pinnedChat: undefined }
  if (type === 'pinned') return { ...show, pinnedChat: line }
  return { ...show, chat: [...show.chat, line].slice(-keptLines) }
}
