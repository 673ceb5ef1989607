import { deepMerge } from '../domain/merge.ts'
import type { Booking } from '../domain/records.ts'
import { normalizedIncluded, processJsonApiEntity } from './normalise.ts'
import type { Call, QueryConfig } from './query.ts'
import type { Included, One, Resource } from './resources.ts'

/** Without what the answer did not carry, so that it stays as it is in the store. */
const carried = (fields: Partial<Booking>): Partial<Booking> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))

export function getBookingMapped(transaction: Resource<'transaction'>, included: Included): Booking {
  const { id, relationships, ...attributes } = processJsonApiEntity(transaction)
  const { messages = [], reviews = [], listing: listingId, provider: providerId, customer: customerId } = relationships
  const listing = included.listing?.[listingId ?? '']
  const [firstTransition] = attributes.transitions ?? []
  return {
    _id: id,
    attributes,
    ...carried({
      providerId,
      customerId,
      listingId,
      liveId: attributes.protectedData?.liveId,
      listingTitle: listing?.title,
      listingCoverUrl: included.image?.[listing?.relationships.images?.[0] ?? '']?.variants?.default?.url,
      payInPrice: attributes.payinTotal,
      payOutPrice: attributes.payoutTotal,
      customerPresentationMessage: included.message?.[messages[0] ?? '']?.content,
      customerReviewId: reviews.find(review => included.review?.[review]?.type === 'ofProvider'),
      startAt: firstTransition?.createdAt?.toISOString(),
    }),
  }
}

interface Initiated {
  readonly bookings: Readonly<Record<string, Booking>>
  readonly bookingId: string
}

/** Begins an order or moves one on; the answer is the order. */
export const queryInitiateBooking = (call: Call): QueryConfig<Initiated> => ({
  call,
  transform: ({ data, included }: One<'transaction'>) => {
    const booking = getBookingMapped(data, normalizedIncluded(included))
    return { bookings: { [booking._id]: booking }, bookingId: booking._id }
  },
  update: { bookings: deepMerge },
})
