import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

export interface PickedImage {
  /** Base64. */
  readonly data: string
  readonly mime: string
}

export const fetchMyMessages = action(
  'MY_MESSAGES_REQUESTED',
  (payload: { isNewSearch?: boolean; isFetchingMore?: boolean; as?: string; filters?: Data } = {}) => ({ payload }),
)
export const myMessagesLoaded = action('MY_MESSAGES_SUCCESS', (page: Page & { readonly messagesToView: Ids }) => page)
export const myMessagesFailed = failure('MY_MESSAGES_ERROR')

export const fetchConversation = action('MESSAGES_REQUESTED', (txId: string) => ({ payload: { txId } }))
/** `fnAction` is called once the message is sent. */
export const sendNewMessage = action(
  'SEND_MESSAGE_REQUESTED',
  (
    txId: string,
    content: string,
    images: readonly PickedImage[] = [],
    dontSpreadEvent = false,
    fnAction: (() => void) | null = null,
  ) => ({ payload: { txId, content, images, dontSpreadEvent, fnAction } }),
)
export const conversationLoaded = action('MESSAGES_SUCCEEDED')
export const conversationFailed = failure('MESSAGES_FAILED')

/** The inbox; `isLoading`, `error` and `result` also tell of the open conversation. */
export interface MessagesState extends Operation, Paging {
  /** Orders that have a conversation. */
  readonly messagesToView: Ids
}

export const myMessagesScreen = reducer<MessagesState>({ ...idle, messagesToView: [] }, ({ operation }) => [
  operation({
    request: fetchMyMessages,
    success: myMessagesLoaded,
    failure: myMessagesFailed,
    pages: ['messagesToView'],
  }),
  operation({
    request: [fetchConversation, sendNewMessage],
    success: conversationLoaded,
    failure: conversationFailed,
  }),
])
