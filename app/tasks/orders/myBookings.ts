import { fetchOrders } from '../../api/orders/orders.ts'
import { storableError } from '../../domain/errors.ts'
import { inPageOrder, listedSteps } from '../../domain/orders/orderLists.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import {
  fetchMyBookings,
  myBookingsFailed,
  myBookingsLoaded,
  selectHasOrderNews,
  selectOrderList,
} from '../../store/orders/myBookings.ts'
import type { Task } from '../../store/runner.ts'
import { selectBookingsBadge, selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { clearBookingsBadge } from '../../store/users/user.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const perPage = 10
/** The marketplace gives no more at once. */
const mostPages = 10

const read = (task: Task, { client }: Services, role: TxRole, page: number, pages = 1) =>
  task.run(fetchOrders(client, { role, page, per_page: pages * perPage, lastTransitions: listedSteps }))

/**
 * The badges also count auctions that ran out, which are in no list: where nothing else is new, whoever sees their
 * orders has seen it all.
 */
async function clearBadges(task: Task, services: Services, seen: TxRole) {
  await task.waitForState(selectCurrentUserId)
  if (!selectBookingsBadge(task.state())) return
  const other = seen === 'customer' ? 'provider' : 'customer'
  const { ok } = await read(task, services, other, 1)
  const isNews = (role: TxRole) => selectHasOrderNews(role)(task.state())
  if (ok && !isNews(seen) && !isNews(other)) task.put(clearBookingsBadge())
}

export const myBookingsWatcher: AppWatcher = ({ latest }, services) => {
  latest(
    fetchMyBookings,
    async (task, { as, payload: { isNewSearch = false } }) => {
      const listed = () => selectOrderList(as)(task.state())
      const { endCursor: next = 1 } = listed()
      // A refresh brings as many as there are, so that everybody stays where they are.
      const [page, pages] = isNewSearch ? [1, Math.min(Math.max(next - 1, 1), mostPages)] : [next, 1]
      const answer = await read(task, services, as, page, pages)
      if (!answer.ok) return task.put(myBookingsFailed(as, failureOf(task, answer)))

      const orders = answer.transformed.bookingIds.map(id => task.state().entities.bookings[id]!)
      const ids = Array.from({ length: pages }, (_, place) =>
        inPageOrder(orders.slice(place * perPage, (place + 1) * perPage), as).map(({ _id }) => _id),
      ).flat()
      // A further page may have come meanwhile.
      const { bookingsToView: shown, endCursor = 1, hasNextPage } = listed()
      const isDeeper = answer.transformed.hasNextPage && endCursor > page + pages
      task.put(
        myBookingsLoaded(as, {
          isNewSearch,
          bookingsToView: isDeeper ? [...ids, ...shown] : ids,
          hasNextPage: isDeeper ? hasNextPage : answer.transformed.hasNextPage,
          endCursor: isDeeper ? endCursor : page + pages,
        }),
      )
      if (isNewSearch) await clearBadges(task, services, as)
    },
    (error, { as }) => myBookingsFailed(as, storableError(error)),
    ({ as, payload }) => `${as} ${payload.isNewSearch}`,
  )
}
