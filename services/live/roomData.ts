import { ordersOfShow } from '../orders/ofShow.ts'
import { hasAgreedPrice, stateOf } from '../orders/process.ts'
import { heldBy } from '../orders/stock.ts'
import type { Show, ShowPlant } from '../records.ts'
import type { Store } from '../store.ts'
import { soldListings } from './sales.ts'
import { hostOf } from './shows.ts'

/** Its host may have taken it down before the last word about it came in. */
const isForSale = (store: Store, { listingId }: ShowPlant) =>
  (store.get('listings', listingId)?.state ?? 'published') === 'published'

/** What somebody is about to pay is in stock for them, and for nobody else. */
const stockFor = (store: Store, show: Show, { listingId, quantity }: ShowPlant, userId: unknown) => {
  const listing = store.get('listings', listingId)
  if (!listing) return quantity
  const held = ordersOfShow(store, show.id)
    .filter(order => order.listingId === listingId && order.customerId === userId && !hasAgreedPrice(order))
    .filter(order => stateOf(order) === 'pending-payment')
  return held.reduce((sum, order) => sum + heldBy(order), listing.stock ?? 0)
}

const people = (ids: readonly string[]) => ids.map(user_id => ({ user_id }))

/** All that somebody who enters a show has missed. */
export const roomData = (store: Store, show: Show, userId: unknown) => {
  const { note, plants, chat, pinnedChat, bids, guest = {}, mutedUsers, blockedUsers } = show
  return {
    hostId: hostOf(store, show),
    note,
    listings: plants
      .filter(plant => isForSale(store, plant))
      .map(plant => ({ ...plant, quantity: stockFor(store, show, plant, userId) })),
    chat,
    pinnedChat,
    bids,
    guest,
    mutedUsers: people(mutedUsers),
    blockedUsers: people(blockedUsers),
    soldListings: soldListings(store, show, userId),
  }
}
