import type { LiveChatMessage } from './events.ts'
import type { Room } from './room.ts'

export interface ChatLine extends LiveChatMessage {
  /** When it came in: what senders say of the time can be anything. */
  readonly heardAt: number
}

/** Nobody leafs further back, and a busy show goes on for hours. */
const mostLines = 2000

const keyOf = ({ createdAt, userId, message }: LiveChatMessage) => JSON.stringify([createdAt, userId, message])

/** The chat after a line, or after one was pinned. */
export function hearLine(room: Room, line: LiveChatMessage, heardAt: number): Room {
  const { type, userId = '', event, message } = line
  if (type === 'unpin') return { ...room, pinnedMessage: undefined }
  if (!message?.trim()) return room
  if (type === 'pinned') return { ...room, pinnedMessage: line }
  const isSilenced = room.mutedUsers.includes(userId) || room.blockedUsers.includes(userId)
  if (isSilenced || (type === 'system' && !event)) return room
  const key = keyOf(line)
  if (room.chat.some(known => known.createdAt === line.createdAt && keyOf(known) === key)) return room
  return { ...room, chat: [...room.chat.slice(1 - mostLines), { ...line, heardAt }] }
}

/** The live service keeps the latest lines only: those that were here before them stay. */
export function chatFrom(read: readonly LiveChatMessage[], known: readonly ChatLine[], askedAt: number) {
  const heardAt = new Map(known.map(line => [keyOf(line), line.heardAt]))
  const kept = new Set(read.map(keyOf))
  const end = known.findIndex(line => kept.has(keyOf(line)))
  const earlier = known.slice(0, end < 0 ? undefined : end)
  // Whoever tried to say something twice has said it once.
  const once = [...new Map(read.map(line => [keyOf(line), line])).values()]
  const lines = once.map(line => ({
    ...line,
    heardAt: heardAt.get(keyOf(line)) ?? Math.min(line.createdAt ?? 0, askedAt),
  }))
  return [...earlier, ...lines]
}
