import { createSelector } from '@reduxjs/toolkit'
import { isNews, sortBookingsByAttention } from '../../domain/orders/orderLists.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { byId, idle, reducer, type Operation, type StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { selectBookingsBadge, selectCurrentUserId } from '../users/currentUserSelectors.ts'

/** Asks for what the person bought, `as` the customer, or sold: two lists that load by themselves. */
export const fetchMyBookings = action('MY_BOOKINGS_REQUESTED', (as: TxRole, payload: PageRequest = {}) => ({
  as,
  payload,
}))
export const myBookingsLoaded = action(
  'MY_BOOKINGS_SUCCESS',
  (as: TxRole, page: Page & { readonly bookingsToView: Ids }) => ({ as, ...page }),
)
export const myBookingsFailed = action('MY_BOOKINGS_ERROR', (as: TxRole, error: StoredError) => ({ as, error }))

interface OrderList extends Operation, Paging {
  readonly bookingsToView: Ids
}
const unasked: OrderList = { ...idle, bookingsToView: [] }

const orderList = reducer(unasked, ({ operation }) => [
  operation({
    request: fetchMyBookings,
    success: myBookingsLoaded,
    failure: myBookingsFailed,
    pages: ['bookingsToView'],
  }),
])
export const myBookingsScreen = byId('as', orderList)

export const selectOrderList =
  (as?: TxRole) =>
  ({ MyBookingsScreen }: Pick<RootState, 'MyBookingsScreen'>): OrderList =>
    MyBookingsScreen[as ?? ''] ?? unasked
/** Whether there is something new on one side of the orders, as far as they are known. */
export const selectHasOrderNews = (as: TxRole) => (state: RootState) =>
  Object.values(state.entities.bookings).some(order => isNews(order, selectCurrentUserId(state), as))
/** Whoever opens one order has no badge any more, but may have others with news. */
export const selectOrdersCount = createSelector(
  [selectBookingsBadge, selectCurrentUserId, ({ entities }: RootState) => entities.bookings],
  (badge = 0, myId, orders) => {
    const news = Object.values(orders).filter(
      order => isNews(order, myId, 'customer') || isNews(order, myId, 'provider'),
    )
    return Math.max(badge, news.length) || undefined
  },
)
/** Those that wait for somebody come first, wherever they stood. */
export const selectShownOrders = (as?: TxRole) => (state: RootState) => {
  if (!as) return unasked.bookingsToView
  const orders = selectOrderList(as)(state).bookingsToView.flatMap(id => state.entities.bookings[id] ?? [])
  return sortBookingsByAttention(orders, as).map(({ _id }) => _id)
}
