import type { TransitionName } from '../../domain/orders/orderGraph.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Data } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { orderFields, queryInitiateBooking, queryOrders } from './orderRecord.ts'

/** What was sold, with whom, and whether they wrote. */
const parties = [
  'messages',
  'provider',
  'provider.profileImage',
  'customer',
  'customer.profileImage',
  'listing',
  'listing.images',
]
/** What the page of an order shows beside the order. */
const withAll = { ...orderFields, include: [...parties, 'messages.sender', 'reviews', 'reviews.author'] }

interface OrdersPage {
  /** On which side of the orders the person is. */
  readonly role: TxRole
  readonly page: number
  readonly per_page: number
  /** Only orders whose last step is one of these. */
  readonly lastTransitions?: readonly string[]
}

/** What somebody bought, or sold. */
export const fetchOrders = ({ transactions }: MarketplaceClient, { role, ...page }: OrdersPage) =>
  queryOrders(() =>
    transactions.query({
      only: role === 'customer' ? 'order' : 'sale',
      ...orderFields,
      include: parties,
      // Lists say when somebody wrote last. There can be thousands of messages.
      'fields.message': ['createdAt'],
      ...page,
    }),
  )

export const readOrder = ({ transactions }: MarketplaceClient, id: string) =>
  queryInitiateBooking(() => transactions.show({ id, ...withAll }))

export const takeStep = (
  { transactions }: MarketplaceClient,
  id: string,
  transition: TransitionName,
  params: Data = {},
) => queryInitiateBooking(() => transactions.transition({ id, transition, params }, { expand: true, ...withAll }))
