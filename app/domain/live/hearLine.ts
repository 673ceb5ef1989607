import type { LiveChatMessage } from './events.ts'
import type { Room } from './room.ts'

const isSameLine = (one: LiveChatMessage, other: LiveChatMessage) =>
  one.createdAt === other.createdAt && one.userId === other.userId && one.message === other.message

/** The chat after a line, or after one was pinned. */
export function hearLine(room: Room, line: LiveChatMessage): Room {
  const { type, userId = '', event } = line
  if (type === 'unpin') return { ...room, pinnedMessage: undefined }
  if (type === 'pinned') return { ...room, pinnedMessage: line }
  const isSilenced = room.mutedUsers.includes(userId) || room.blockedUsers.includes(userId)
  if (isSilenced || (type === 'system' && !event) || room.chat.some(known => isSameLine(known, line))) return room
  return { ...room, chat: [...room.chat, line] }
}
