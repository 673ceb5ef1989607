import type { LiveChatMessage } from './events.ts'
import type { ChatLine } from './hearLine.ts'

/** What the chat shows: a line that was said, or several arrivals in one. */
export interface ShownLine extends LiveChatMessage {
  /** Of the first who came. */
  readonly avatars?: readonly Pick<LiveChatMessage, 'avatarUrl' | 'displayName'>[]
}

/** Whoever arrives or buys is told once nobody else has for so long. */
const pause = 2000

/** The lines to show, and those that wait for others of their kind; these are due at a time. */
export function chatLines(chat: readonly ChatLine[]) {
  const lines: ShownLine[] = []
  let waiting: ChatLine[] = []
  for (const line of chat) {
    const last = waiting.at(-1)
    if (last && line.heardAt >= last.heardAt + pause) {
      lines.push(...folded(waiting))
      waiting = []
    }
    if (line.type === 'system') waiting.push(line)
    else lines.push(line)
  }
  const last = waiting.at(-1)
  return { lines, waiting: folded(waiting), due: last && last.heardAt + pause }
}

function folded(waiting: readonly ChatLine[]): readonly ShownLine[] {
  const arrivals = waiting.filter(({ event }) => event === 'join')
  if (arrivals.length < 2) return waiting
  const others = waiting.filter(({ event }) => event !== 'join')
  const avatars = arrivals.slice(0, 3).map(({ avatarUrl, displayName }) => ({ avatarUrl, displayName }))
  const { createdAt, heardAt } = arrivals[0]!
  return [...others, { type: 'system', message: whoJoined(arrivals), avatars, createdAt: createdAt ?? heardAt }]
}

function whoJoined(arrivals: readonly ChatLine[]) {
  const names = arrivals.map(({ displayName = '' }) => displayName)
  if (names.length > 3) return `${names.slice(0, 2).join(', ')} and ${names.length - 2} people just joined!`
  return `${names.slice(0, -1).join(', ')} and ${names.at(-1)} just joined!`
}
