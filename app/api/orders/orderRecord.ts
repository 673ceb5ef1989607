import { mergeOrders } from '../../domain/orders/mergeOrders.ts'
import type { Booking, Entities, Review } from '../../domain/records/records.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import { type Paged, pagedOf } from '../paged.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { Included, Many, One, Resource } from '../resources.ts'
import { mergeUsers, nameFields, usersIn } from '../users/userRecord.ts'
import { mergeReviews, reviewsIn } from './reviewRecord.ts'

/** What is taken of the people and plants that an answer about orders includes. */
export const orderFields = {
  'fields.user': nameFields,
  'fields.listing': ['title'],
  'limit.images': 1,
  'fields.image': ['variants.square-small', 'variants.default'],
}

/** Without what the answer did not carry, so that it stays as it is in the store. */
const carried = (fields: Partial<Booking>): Partial<Booking> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))

export function getBookingMapped(transaction: Resource<'transaction'>, included: Included): Booking {
  const { id, relationships, ...attributes } = processJsonApiEntity(transaction)
  const { messages = [], reviews = [], listing: listingId, provider: providerId, customer: customerId } = relationships
  const listing = included.listing?.[listingId ?? '']
  const cover = included.image?.[listing?.relationships.images?.[0] ?? '']?.variants
  const [firstTransition] = attributes.transitions ?? []
  const reviewOf = (side: Review['type']) => reviews.find(review => included.review?.[review]?.type === side)
  const written = messages.map(message => included.message?.[message])
  const first = written.find(message => message?.content?.trim())
  const writtenAt = written.map(message => message?.createdAt?.getTime() ?? 0)
  return {
    _id: id,
    attributes,
    ...carried({
      providerId,
      customerId,
      listingId,
      liveId: attributes.protectedData?.liveId,
      listingTitle: listing?.title,
      listingCoverUrl: cover?.default?.url,
      listingThumbnailUrl: cover?.['square-small']?.url,
      payInPrice: attributes.payinTotal,
      payOutPrice: attributes.payoutTotal,
      customerPresentationMessage: customerId && first?.relationships.sender === customerId ? first.content : undefined,
      lastMessageAt: writtenAt.length > 0 ? new Date(Math.max(...writtenAt)) : undefined,
      customerReviewId: reviewOf('ofProvider'),
      providerReviewId: reviewOf('ofCustomer'),
      startAt: firstTransition?.createdAt?.toISOString(),
    }),
  }
}

/** Orders, with whoever is on either side and what these said of each other. */
interface Told extends Pick<Entities, 'bookings' | 'users' | 'reviews'> {
  /** In the order of the answer. */
  readonly bookingIds: readonly string[]
}

const told = (orders: readonly Resource<'transaction'>[], included: One<'transaction'>['included']): Told => {
  const known = normalizedIncluded(included)
  const bookings = orders.map(order => getBookingMapped(order, known))
  return {
    bookings: Object.fromEntries(bookings.map(booking => [booking._id, booking])),
    bookingIds: bookings.map(({ _id }) => _id),
    users: usersIn(known),
    reviews: reviewsIn(known),
  }
}
const update = { bookings: mergeOrders, users: mergeUsers, reviews: mergeReviews }

/** Begins an order or moves one on; the answer is the order. */
export const queryInitiateBooking = (call: Call): QueryConfig<Told & { readonly bookingId: string }> => ({
  call,
  transform: ({ data, included }: One<'transaction'>) => {
    const one = told([data], included)
    return { ...one, bookingId: one.bookingIds[0]! }
  },
  update,
})

export const queryOrders = (call: Call): QueryConfig<Told & Paged> => ({
  call,
  transform: (answer: Many<'transaction'>) => ({
    ...told(answer.data ?? [], answer.included),
    ...pagedOf(answer),
  }),
  update,
})
