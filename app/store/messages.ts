import type { Ids, Paging } from './paging.ts'
import { idle, reducer, type Operation } from './reducer.ts'

/** The inbox; `isLoading`, `error` and `result` also tell of the open conversation. */
export interface MessagesState extends Operation, Paging {
  /** Orders that have a conversation. */
  readonly messagesToView: Ids
}

export const myMessagesScreen = reducer<MessagesState>({ ...idle, messagesToView: [] }, () => [])
