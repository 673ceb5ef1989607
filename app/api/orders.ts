import type { TransitionName } from '../domain/orderGraph.ts'
import type { TxRole } from '../domain/orderProcess.ts'
import type { Data } from '../domain/records.ts'
import { queryInitiateBooking, queryOrders } from './booking.ts'
import type { MarketplaceClient } from './marketplace.ts'

/** What the page of an order shows beside the order. */
const withAll = {
  include: [
    'messages',
    'provider',
    'provider.profileImage',
    'customer',
    'customer.profileImage',
    'listing',
    'listing.images',
    'reviews',
    'reviews.author',
  ],
  'fields.image': ['variants.square-small', 'variants.square-small2x', 'variants.default'],
}

interface OrdersPage {
  /** On which side of the orders the person is. */
  readonly role: TxRole
  readonly page: number
  readonly per_page: number
  /** Only orders whose last step is one of these. */
  readonly lastTransitions?: readonly string[]
}

/** What somebody bought, or sold, with whom and what was written. */
export const fetchOrders = ({ transactions }: MarketplaceClient, { role, ...page }: OrdersPage) =>
  queryOrders(() =>
    transactions.query({
      only: role === 'customer' ? 'order' : 'sale',
      include: withAll.include.filter(name => !name.startsWith('reviews')),
      'fields.image': withAll['fields.image'],
      'fields.user': [
        'banned',
        'deleted',
        ...['displayName', 'abbreviatedName', 'metadata'].map(name => `profile.${name}`),
      ],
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
