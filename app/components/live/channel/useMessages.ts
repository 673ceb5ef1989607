import { useMemo } from 'react'
import { chatLines, type ShownLine } from '../../../domain/live/chatLines.ts'
import type { LiveChatMessage } from '../../../domain/live/events.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useIsModerator } from './useModeration.ts'
import { useSpeaker } from './useSpeaker.ts'
import { useBroadcast, useOpenShow, useRoom } from './useRoom.ts'

/** The lines of the chat, oldest first, and the one that is pinned. It changes with every line. */
export function useMessages() {
  const chat = useRoom(room => room.chat)
  const pinnedMessage = useRoom(room => room.pinnedMessage)
  const { lines, waiting, due = Infinity } = useMemo(() => chatLines(chat), [chat])
  const areAllDue = useClock(now => now >= due)
  const messages = useMemo(() => (areAllDue ? [...lines, ...waiting] : lines), [areAllDue, lines, waiting])
  return { messages, pinnedMessage }
}

export const UNPIN_MESSAGE = -1

/** What can be said in the chat. Each tells whether it went out. */
export function useChat() {
  const { liveId } = useOpenShow()
  const isModerator = useIsModerator()
  const broadcast = useBroadcast()
  const me = { ...useSpeaker(), isModerator }
  return {
    publishMessage: (message: string) => broadcast('chat', { ...me, message, type: 'user' }),
    /** Everybody is told that this person has come, or has bought something. */
    publishSystemMessage: (message: string, event: LiveChatMessage['event']) =>
      broadcast('chat', { ...me, message, event, type: 'system' }),
    pinMessage: (line: ShownLine | typeof UNPIN_MESSAGE) =>
      broadcast('chat', line === UNPIN_MESSAGE ? { liveId, type: 'unpin' } : { ...line, type: 'pinned' }),
  }
}
