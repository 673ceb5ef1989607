import { fetchConversations } from '../../api/orders/orders.ts'
import { storableError } from '../../domain/errors.ts'
import { inOrderOfWaiting, isConversation } from '../../domain/orders/conversations.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { ActionOf } from '../../store/actions.ts'
import { fetchMyMessages, myMessagesFailed, myMessagesLoaded, selectInbox } from '../../store/messages/inbox.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId, selectMessagesBadge } from '../../store/users/currentUserSelectors.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'

/** Nobody had written when all orders were read, and nothing tells that somebody has since. */
function isQuiet(state: RootState, as: TxRole) {
  const myId = selectCurrentUserId(state)
  const isMine = (order: Booking) => order[`${as}Id`] === myId
  return (
    selectInbox(as)(state).quietAt === badgeOf(state) &&
    !Object.values(state.entities.bookings).some(order => isMine(order) && isConversation(order))
  )
}
const badgeOf = (state: RootState) => selectMessagesBadge(state) ?? 0

/** Reads on until there is a conversation. Whoever asks anew gets the list as far as they had come in it. */
async function load(task: Task, { client }: Services, { as, payload }: ActionOf<typeof fetchMyMessages>) {
  const { isNewSearch, isRefreshing } = payload
  const nextPage = () => selectInbox(as)(task.state()).endCursor ?? 1
  const isShort = isNewSearch && !isRefreshing && isQuiet(task.state(), as)
  const badge = badgeOf(task.state())
  const found: Booking[] = []
  let page = isNewSearch ? 1 : nextPage()
  for (;;) {
    const answer = await task.run(fetchConversations(client, { role: as, page, per_page: 50 }))
    if (!answer.ok) return task.put(myMessagesFailed(as, failureOf(task, answer)))
    const { bookingIds, hasNextPage, endCursor } = answer.transformed
    // The store may know better what was read.
    const { bookings } = task.state().entities
    found.push(...bookingIds.map(id => bookings[id]!).filter(isConversation))
    const isAsFar = !isNewSearch || endCursor >= nextPage()
    if (!hasNextPage || isShort || (found.length > 0 && isAsFar)) {
      const messagesToView = inOrderOfWaiting(found, as).map(({ _id }) => _id)
      const quietAt = isNewSearch && found.length === 0 ? badge : undefined
      return task.put(myMessagesLoaded(as, { messagesToView, isNewSearch, hasNextPage, endCursor, quietAt }))
    }
    page = endCursor
  }
}

export const messagesWatcher: AppWatcher = ({ latest }, services) =>
  latest(
    fetchMyMessages,
    (task, request) => load(task, services, request),
    (error, { as }) => myMessagesFailed(as, storableError(error)),
    // A refresh lets a further page arrive.
    ({ as, payload }) => `${as} ${payload.isNewSearch}`,
  )
