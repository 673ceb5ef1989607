import type { TransitionName } from '../domain/orderGraph.ts'
import type { Data } from '../domain/records.ts'
import { queryInitiateBooking } from './booking.ts'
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

export const readOrder = ({ transactions }: MarketplaceClient, id: string) =>
  queryInitiateBooking(() => transactions.show({ id, ...withAll }))

export const takeStep = (
  { transactions }: MarketplaceClient,
  id: string,
  transition: TransitionName,
  params: Data = {},
) => queryInitiateBooking(() => transactions.transition({ id, transition, params }, { expand: true, ...withAll }))
