import type { TransitionName } from '../../domain/orders/orderGraph.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Data } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { orderFields, queryInitiateBooking, queryOrders } from './orderRecord.ts'

/** What was sold, and with whom. */
const parties = ['provider', 'provider.profileImage', 'customer', 'customer.profileImage', 'listing', 'listing.images']
/** What the page of an order shows beside the order. */
const withReviews = { ...orderFields, include: [...parties, 'reviews', 'reviews.author'] }
const withAll = { ...withReviews, include: [...withReviews.include, 'messages', 'messages.sender'] }

interface OrdersPage {
  /** On which side of the orders the person is. */
  readonly role: TxRole
  readonly page: number
  readonly per_page: number
  /** Only orders whose last step is one of these. */
  readonly lastTransitions?: readonly string[]
}

/** What somebody bought, or sold. */
export const fetchOrders = ({ transactions }: MarketplaceClient, { role, ...page }: OrdersPage, more = {}) =>
  queryOrders(() =>
    transactions.query({
      only: role === 'customer' ? 'order' : 'sale',
      ...orderFields,
      include: parties,
      ...page,
      ...more,
    }),
  )

/** The same with when its two sides wrote, and without their words. */
export const fetchConversations = (client: MarketplaceClient, page: OrdersPage) =>
  fetchOrders(client, page, { include: [...parties, 'messages'], 'fields.message': ['createdAt'] })

export const readOrder = ({ transactions }: MarketplaceClient, id: string) =>
  queryInitiateBooking(() => transactions.show({ id, ...withAll }))
/** Without its messages, of which there can be thousands: for whoever knows the first one. */
export const readOrderAgain = ({ transactions }: MarketplaceClient, id: string) =>
  queryInitiateBooking(() => transactions.show({ id, ...withReviews }))

export const takeStep = (
  { transactions }: MarketplaceClient,
  id: string,
  transition: TransitionName,
  params: Data = {},
) => queryInitiateBooking(() => transactions.transition({ id, transition, params }, { expand: true, ...withAll }))
