import type { Shape } from '../shape.ts'
import { chatShape, type LiveChatMessage } from './events.ts'
import type { Room } from './room.ts'

export interface ChatLine extends LiveChatMessage {
  /** When it came in: what senders say of the time can be anything. */
  readonly heardAt: number
}

/** Nobody leafs further back, and a busy show goes on for hours. The oldest go many at once: each time the list moves. */
const mostLines = 2000
const leastLines = 1500

/** Tells a line from all others. */
export const lineKey = ({ createdAt, userId, message }: LiveChatMessage) => JSON.stringify([createdAt, userId, message])

/** Whether there is something to read in it; of a system line we know what it tells. */
const isSaid = ({ type, event, message }: LiveChatMessage) =>
  Boolean(message?.trim()) && (type !== 'system' || event !== undefined)

/** A line as the live service kept it. */
export const keptLine: Shape<LiveChatMessage> = value => {
  const line = chatShape(value)
  return line && isSaid(line) ? line : undefined
}

/** The chat after a line, or after one was pinned. */
export function hearLine(room: Room, line: LiveChatMessage, heardAt: number): Room {
  const { type, userId = '' } = line
  if (type === 'unpin') return { ...room, pinnedMessage: undefined }
  if (!isSaid(line)) return room
  if (type === 'pinned') return { ...room, pinnedMessage: line }
  const isSilenced = room.mutedUsers.includes(userId) || room.blockedUsers.includes(userId)
  if (isSilenced) return room
  const key = lineKey(line)
  if (room.chat.some(known => known.createdAt === line.createdAt && lineKey(known) === key)) return room
  const chat = room.chat.length < mostLines ? room.chat : room.chat.slice(-leastLines)
  return { ...room, chat: [...chat, { ...line, heardAt }] }
}

/** The live service keeps the latest lines only: those that were here before them stay. */
export function chatFrom(read: readonly LiveChatMessage[], known: readonly ChatLine[], askedAt: number) {
  const heardAt = new Map(known.map(line => [lineKey(line), line.heardAt]))
  const kept = new Set(read.map(lineKey))
  const end = known.findIndex(line => kept.has(lineKey(line)))
  const earlier = known.slice(0, end < 0 ? undefined : end)
  // Whoever tried to say something twice has said it once.
  const once = [...new Map(read.map(line => [lineKey(line), line])).values()]
  const lines = once.map(line => ({
    ...line,
    heardAt: heardAt.get(lineKey(line)) ?? Math.min(line.createdAt ?? 0, askedAt),
  }))
  return [...earlier, ...lines]
}
