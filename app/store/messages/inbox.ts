import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { byId, idle, reducer, type Operation, type StoredError } from '../reducer.ts'

/** Asks for conversations about what the person bought, `as` the customer, or sold: two lists that load by themselves. */
export const fetchMyMessages = action('MY_MESSAGES_REQUESTED', (as: TxRole, payload: PageRequest = {}) => ({
  as,
  payload,
}))
export const myMessagesLoaded = action(
  'MY_MESSAGES_SUCCESS',
  (as: TxRole, page: Page & Pick<Inbox, 'messagesToView' | 'quietAt'>) => ({ as, ...page }),
)
export const myMessagesFailed = action('MY_MESSAGES_ERROR', (as: TxRole, error: StoredError) => ({ as, error }))

export interface Inbox extends Operation, Paging {
  /** Orders that have a conversation. */
  readonly messagesToView: Ids
  /** The messages badge when nobody had written about any order: until it changes there is little to look for. */
  readonly quietAt?: number
}
const unasked: Inbox = { ...idle, messagesToView: [] }

const inbox = reducer(unasked, ({ operation }) => [
  operation({
    request: fetchMyMessages,
    success: myMessagesLoaded,
    failure: myMessagesFailed,
    pages: ['messagesToView'],
    take: ['quietAt'],
  }),
])

export const myMessagesScreen = byId('as', inbox)

export const selectInbox =
  (as?: TxRole) =>
  ({ MyMessagesScreen }: { readonly MyMessagesScreen: Readonly<Record<string, Inbox>> }) =>
    (as && MyMessagesScreen[as]) ?? unasked
