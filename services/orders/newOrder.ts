import { randomUUID } from 'node:crypto'
import { txProcessGraph } from '../../app/domain/orders/orderGraph.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, invalid, notFound } from '../http/refusal.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Store } from '../store.ts'

/** They all run alike. */
const processes = [txProcessGraph.id, 'flex-product-instant-process/release-1', 'live-sale/release-1']

export const checkProcess = (alias: unknown) => {
  if (!processes.includes(alias as string)) throw invalid('processAlias: no such process.')
}

export const notForSale = (why: string) => new Refusal(409, 'listing-not-for-sale', why)

/** A listing about which somebody else than its seller may begin an order. */
export const findListing = (store: Store, customer: User, id: unknown) => {
  const listing = store.get('listings', idText(id) ?? '')
  if (!listing || listing.deleted || listing.state === 'draft') throw notFound()
  if (listing.authorId === customer.id) throw forbidden()
  if (listing.state !== 'published') throw notForSale('The listing is closed.')
  return listing
}

/** A listing that can be bought, for whatever price: an auction only ever goes to its winner. */
export const findForSale = (store: Store, customer: User, id: unknown) => {
  const listing = findListing(store, customer, id)
  if (listing.publicData.type !== 'sell') throw notForSale('This cannot be bought directly.')
  if (!store.get('users', listing.authorId)?.payout)
    throw new Refusal(409, 'transaction-missing-stripe-account', 'The seller cannot be paid yet.')
  return listing
}

export const newOrder = ({ id: customerId }: User, { id: listingId, authorId: providerId }: Listing): Order => ({
  id: randomUUID(),
  customerId,
  providerId,
  listingId,
  transitions: [],
  lineItems: [],
  protectedData: {},
  metadata: {},
})
