import { txProcessGraph } from '../domain/orderGraph.ts'
import { TRANSITION_ENQUIRE } from '../domain/orderProcess.ts'
import type { Message } from '../domain/records.ts'
import { queryInitiateBooking } from './booking.ts'
import type { MarketplaceClient } from './marketplace.ts'
import { messageRecord } from './messages.ts'
import { normalizedIncluded, processJsonApiEntity } from './normalise.ts'
import type { QueryConfig } from './query.ts'
import type { Many } from './resources.ts'

/** Begins an order with nothing but a question. */
export const openEnquiry = (client: MarketplaceClient, listingId: string) =>
  queryInitiateBooking(() =>
    client.transactions.initiate(
      { transition: TRANSITION_ENQUIRE, processAlias: txProcessGraph.id, params: { listingId } },
      { expand: true, include: ['customer', 'provider', 'listing.images'], 'fields.image': ['variants.default'] },
    ),
  )

export interface Enquiry {
  readonly bookingId?: string
  /** What was written last, if the person wrote it. */
  readonly lastOwn?: Message
}

/** The person's open question about a listing, or one that was only begun; empty if there is none. */
export const findEnquiry = (client: MarketplaceClient, listingId: string): QueryConfig<Enquiry> => ({
  call: () =>
    client.transactions.query({
      only: 'order',
      lastTransitions: [TRANSITION_ENQUIRE],
      include: ['customer', 'listing', 'messages.sender'],
      'fields.listing': ['title'],
      'fields.user': ['profile.displayName'],
    }),
  transform: ({ data = [], included }: Many<'transaction'>) => {
    const enquiry = data.map(processJsonApiEntity).find(({ relationships }) => relationships.listing === listingId)
    if (!enquiry) return {}
    const { customer, messages = [] } = enquiry.relationships
    const related = normalizedIncluded(included)
    const last = related.message?.[messages.at(-1) ?? '']
    return {
      bookingId: enquiry.id,
      ...(last && last.relationships.sender === customer && { lastOwn: messageRecord(last, related) }),
    }
  },
  update: {},
})
