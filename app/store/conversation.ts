import { action } from './actions.ts'
import { byId, idle, reducer, type StoredError } from './reducer.ts'

// Every action says which order it is about: an answer may come when another conversation is on screen.
const one = (txId: string) => ({ txId })

export const fetchConversation = action('MESSAGES_REQUESTED', one)
export const sendNewMessage = action('SEND_MESSAGE_REQUESTED', (txId: string, content: string) => ({ txId, content }))
export const conversationLoaded = action('MESSAGES_SUCCEEDED', one)
export const conversationFailed = action('MESSAGES_FAILED', (txId: string, error: StoredError) => ({ txId, error }))

/** What is known of each conversation beside its messages, by its order. */
export const chats = byId(
  'txId',
  reducer(idle, ({ operation }) => [
    operation({
      request: [fetchConversation, sendNewMessage],
      success: conversationLoaded,
      failure: conversationFailed,
    }),
  ]),
)
