import type { Data } from '../../app/domain/records/records.ts'
import { invalid } from '../http/refusal.ts'
import { mergeData } from '../marketplace/merge.ts'
import { readAddress } from '../orders/address.ts'
import { besideOthers, findLiveRate } from '../orders/liveShipping.ts'
import { newOrder } from '../orders/newOrder.ts'
import { ordersOfShow } from '../orders/ofShow.ts'
import { priceFor } from '../orders/priceFor.ts'
import { stateOf } from '../orders/process.ts'
import { type Shipping, centsOf, isExported, rateChanged, shippingData } from '../orders/shipping.ts'
import { takeStep } from '../orders/steps.ts'
import { unitsOf } from '../orders/stock.ts'
import type { Listing, Order, Show, User } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'

// Behind the bids that somebody makes for a plant in a show stands an order, which goes on once they win.

const firstStep = 'transition/initial-bid'

/** The latest one, since a plant of which there are more can be auctioned again. */
const findShell = (store: Store, { id }: Show, buyerId: string, listing: Listing) =>
  ordersOfShow(store, id).findLast(
    ({ customerId, listingId, transitions }) =>
      customerId === buyerId && listingId === listing.id && transitions[0]?.transition === firstStep,
  )

const begin = ({ store, clock }: Services, show: Show, buyerId: string, listing: Listing) =>
  takeStep(store, newOrder(store.get('users', buyerId)!, listing), {
    transition: firstStep,
    by: 'customer',
    createdAt: clock.iso(),
    params: { protectedData: { liveId: show.id, liveName: store.get('listings', show.id)?.title } },
  })

/** The order at a price, sent as its buyer chose; once it is won, that stays. */
const withTerms = (store: Store, order: Order, listing: Listing, bid?: number): Order => {
  const { liveId, shippingRateId: rateId, shippingFlatRate, ownShipping: isBySeller = false } = order.protectedData
  const chosen = { rateId, isBySeller, amount: centsOf(shippingFlatRate) } as Shipping
  // Whoever has won without a rate still chooses one, in the checkout.
  const hasAgreedRate = bid !== undefined && Boolean(rateId ?? isBySeller)
  const { amount: shipping } = hasAgreedRate ? besideOthers(store, order.customerId, listing, liveId, chosen) : chosen
  const buyer = store.get('users', order.customerId)!
  return {
    ...order,
    ...priceFor(store, buyer, { listing, quantity: 1, bid, shipping, isLive: true }),
    protectedData: rateId
      ? { ...order.protectedData, shippingFlatRate: (shipping / 100).toFixed(2) }
      : order.protectedData,
    hasAgreedRate,
  }
}

/** The buyer bids, or is about to: the order is made, or keeps up with the rate and the address of now. */
export const keepShellOrder = (services: Services, buyer: User, show: Show, listing: Listing, rate: Data): Order => {
  const { store } = services
  if (!rate.object_id && !listing.publicData.ownShipping) throw invalid('shippingRate: choose one.')
  const known = findShell(store, show, buyer.id, listing)
  const isAuctioned = show.auctions.some(({ listingId }) => listingId === listing.id)
  const isSpent = known && isAuctioned && stateOf(known) !== 'bidded'
  const order = known && !isSpent ? known : begin(services, show, buyer.id, listing)
  const isWon = stateOf(order) === 'pending-confirm'
  if (order.hasAgreedRate || !(isWon || stateOf(order) === 'bidded')) return order

  const to = readAddress(buyer.protectedData.address)
  const chosen = findLiveRate(store, buyer, listing, to, rate.object_id)
  if (!chosen) throw rateChanged()
  const next = {
    ...order,
    protectedData: mergeData(order.protectedData, shippingData(listing, to, chosen)),
    metadata: { ...order.metadata, isInternationalShipping: isExported(listing, to) },
  }
  return store.save('orders', withTerms(store, next, listing, isWon ? unitsOf(order)!.unitPrice.amount : undefined))
}

/** The bidder's order goes on, or begins now if it never reached us. */
export const sellToWinner = (services: Services, show: Show, listing: Listing, buyerId: string, bid: number) => {
  const { store, clock } = services
  const known = findShell(store, show, buyerId, listing)
  const order = known && stateOf(known) === 'bidded' ? known : begin(services, show, buyerId, listing)
  const step = { transition: 'transition/request-payment-after-bid', by: 'system', createdAt: clock.iso() } as const
  return takeStep(store, withTerms(store, order, listing, bid), step)
}
