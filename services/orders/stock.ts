import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import { LINE_ITEM_UNITS, quantityOf } from '../../app/domain/records/lineItems.ts'
import { Refusal } from '../http/refusal.ts'
import { saveListing } from '../marketplace/keep.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { stateOf } from './process.ts'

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

export const unitsOf = ({ lineItems }: Order) => lineItems.find(({ code }) => code === LINE_ITEM_UNITS)

/** How many plants are set aside for an order. */
export const heldBy = (order: Order) => {
  const units = unitsOf(order)
  return units && !free.includes(stateOf(order)) ? quantityOf(units) : 0
}

/** Sets plants aside for an order, or gives them back. Nobody can have more than there are. */
export const moveStock = (store: Store, before: Order, next: Order) => {
  const listing = store.get('listings', next.listingId)
  const change = heldBy(before) - heldBy(next)
  // What was disputed has left the seller's shelf.
  if (!listing || change === 0 || stateOf(before) === 'disputed') return
  const stock = (listing.stock ?? 0) + change
  if (stock < 0 && next.transitions.at(-1)?.by !== 'system')
    throw new Refusal(409, 'transaction-insufficient-stock', 'There are not that many plants left.')
  saveListing(store, { ...listing, stock: Math.max(0, stock) })
}
