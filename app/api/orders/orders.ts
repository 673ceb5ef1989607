import type { TransitionName } from '../../domain/orders/orderGraph.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Data } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { queryInitiateBooking, queryOrders } from './orderRecord.ts'

/** What was sold, with whom and what was written. */
const withParties = {
  include: [
    'messages',
    'messages.sender',
    'provider',
    'provider.profileImage',
    'customer',
    'customer.profileImage',
    'listing',
    'listing.images',
  ],
  'fields.image': ['variants.square-small', 'variants.square-small2x', 'variants.default'],
}
/** What the page of an order shows beside the order. */
const withAll = { ...withParties, include: [...withParties.include, 'reviews', 'reviews.author'] }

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
      ...withParties,
      'fields.user': ['banned', 'deleted', 'profile.displayName', 'profile.abbreviatedName', 'profile.metadata'],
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
