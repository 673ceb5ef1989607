import { LINE_ITEM_UNITS, quantityOf } from '../../app/domain/lineItems.ts'
import type { OrderState } from '../../app/domain/orderGraph.ts'
import { saveListing } from '../marketplace/keep.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'

/** While an order is in one of these, everybody can still buy the plant. */
const free: readonly OrderState[] = [
  'initial',
  'enquiry',
  'negotiation',
  'bidded',
  'under-reserve-bidded',
  'payment-expired',
  'auction-expired',
  'canceled',
]

/** Sets plants aside for an order, or gives them back. */
export const moveStock = (store: Store, { listingId, lineItems }: Order, from: OrderState, to: OrderState) => {
  const listing = store.get('listings', listingId)
  const units = lineItems.find(({ code }) => code === LINE_ITEM_UNITS)
  // What was disputed has left the seller's shelf.
  if (!listing || !units || from === 'disputed' || free.includes(from) === free.includes(to)) return
  const change = free.includes(to) ? quantityOf(units) : -quantityOf(units)
  saveListing(store, { ...listing, stock: Math.max(0, (listing.stock ?? 0) + change) })
}
