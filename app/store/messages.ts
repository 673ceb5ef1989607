import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

export const fetchMyMessages = action(
  'MY_MESSAGES_REQUESTED',
  (payload: { isNewSearch?: boolean; isFetchingMore?: boolean; as?: string; filters?: Data } = {}) => ({ payload }),
)
export const myMessagesLoaded = action('MY_MESSAGES_SUCCESS', (page: Page & { readonly messagesToView: Ids }) => page)
export const myMessagesFailed = failure('MY_MESSAGES_ERROR')

/** The inbox. */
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
])
