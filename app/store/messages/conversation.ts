import { action } from '../actions.ts'
import { byId, reducer, type StoredError } from '../reducer.ts'

// Every action says which order it is about: an answer may come when another conversation is on screen.
const one = (txId: string) => ({ txId })
const loaded = (txId: string, hasOlder: boolean) => ({ txId, hasOlder })
const failed = (txId: string, error: StoredError) => ({ txId, error })

/** Reads what was written last. */
export const fetchConversation = action('MESSAGES_REQUESTED', one)
export const conversationLoaded = action('MESSAGES_SUCCEEDED', loaded)
export const conversationFailed = action('MESSAGES_FAILED', failed)
export const fetchOlderMessages = action('OLDER_MESSAGES_REQUESTED', one)
export const olderMessagesLoaded = action('OLDER_MESSAGES_SUCCEEDED', loaded)
export const olderMessagesFailed = action('OLDER_MESSAGES_FAILED', failed)

/** What is known of a conversation beside its messages. */
interface Chat {
  readonly isLoading: boolean
  /** Of the last read that ended. */
  readonly error: StoredError | null
  /** The one before it has failed, too. */
  readonly isBehind: boolean
  readonly isLoadingOlder: boolean
  readonly errorOnOlder: StoredError | null
  /** There are messages that were not read yet. */
  readonly hasOlder: boolean
}
const unread: Chat = {
  isLoading: false,
  error: null,
  isBehind: false,
  isLoadingOlder: false,
  errorOnOlder: null,
  hasOlder: false,
}

export const chats = byId(
  'txId',
  reducer(unread, ({ on }) => [
    on(fetchConversation, ({ isLoading }, { isQuiet }) => ({ isLoading: isLoading || !isQuiet })),
    on(conversationLoaded, (_, { hasOlder }) => ({ isLoading: false, error: null, isBehind: false, hasOlder })),
    on(conversationFailed, (before, { error }) => ({ isLoading: false, error, isBehind: before.error !== null })),
    on(fetchOlderMessages, () => ({ isLoadingOlder: true, errorOnOlder: null })),
    on(olderMessagesLoaded, (_, { hasOlder }) => ({ isLoadingOlder: false, hasOlder })),
    on(olderMessagesFailed, (_, { error }) => ({ isLoadingOlder: false, errorOnOlder: error })),
  ]),
)

export const selectChat =
  (txId: string) =>
  ({ chats }: { readonly chats: Readonly<Record<string, Chat>> }) =>
    chats[txId] ?? unread
