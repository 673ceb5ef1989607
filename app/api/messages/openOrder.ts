import { mergeOrders } from '../../domain/orders/mergeOrders.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Booking, Entities, Message } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import { getBookingMapped } from '../orders/orderRecord.ts'
import type { QueryConfig } from '../query.ts'
import type { Many } from '../resources.ts'
import { messageRecord } from './conversation.ts'

/** How far two people have come about a plant. */
export interface OpenOrder {
  readonly order?: Booking
  /** What was written last, if the person wrote it. */
  readonly lastOwn?: Message
}

interface Wanted {
  readonly listingId: string
  /** On which side of the order the person is, and who is on the other. */
  readonly role: TxRole
  readonly partnerId?: string
  readonly lastTransitions: readonly string[]
  /** Where the last step does not tell. */
  readonly isMeant?: (order: Booking) => boolean
}

/** The newest order about a listing that took one of these steps last; empty if there is none. */
export const findOpenOrder = (
  client: MarketplaceClient,
  { listingId, role, partnerId, lastTransitions, isMeant = () => true }: Wanted,
): QueryConfig<OpenOrder & Pick<Entities, 'bookings'>> => ({
  call: () =>
    client.transactions.query({
      only: role === 'customer' ? 'order' : 'sale',
      lastTransitions,
      include: ['customer', 'provider', 'listing', 'messages.sender'],
      'fields.listing': ['title'],
      'fields.user': ['profile.displayName'],
    }),
  transform: ({ data = [], included }: Many<'transaction'>) => {
    const partner = role === 'customer' ? 'provider' : 'customer'
    const known = normalizedIncluded(included)
    const found = data.find(one => {
      const { listing, [partner]: other } = processJsonApiEntity(one).relationships
      return listing === listingId && (!partnerId || other === partnerId) && isMeant(getBookingMapped(one, known))
    })
    if (!found) return { bookings: {} }
    const order = getBookingMapped(found, known)
    const { messages = [], [role]: me } = processJsonApiEntity(found).relationships
    const last = known.message?.[messages.at(-1) ?? '']
    return {
      bookings: { [order._id]: order },
      order,
      ...(last && last.relationships.sender === me && { lastOwn: messageRecord(last, known) }),
    }
  },
  update: { bookings: mergeOrders },
})
