import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import { deepMerge } from '../../app/domain/records/merge.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { getDoesSellerShip } from '../../app/domain/selling/ownShipping.ts'
import { invalid } from '../http/refusal.ts'
import { idOf } from '../ids.ts'
import type { Address } from '../orders/address.ts'
import { findLiveShipping } from '../orders/liveShipping.ts'
import { isOfferStep, noteOffer, withOffer } from '../orders/offerHistory.ts'
import { priceFor } from '../orders/priceFor.ts'
import { stateAfterStep, stateOf } from '../orders/process.ts'
import { leaveReview } from '../orders/reviews.ts'
import { type Shipping, shippingData } from '../orders/shipping.ts'
import { stepped } from '../orders/steps.ts'
import { unitsOf } from '../orders/stock.ts'
import { openIntent, settleIntent } from '../payments/intents.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { addressAt } from './addresses.ts'
import { datedSteps, stepsTo } from './histories.ts'

/** How a new order comes about; none of it is kept as it is. */
interface Course {
  readonly state?: OrderState
  /** In place of the usual way into that state. */
  readonly steps?: readonly string[]
  /** When the last step was taken. */
  readonly at?: string
  readonly quantity?: number
  /** In cents. */
  readonly offer?: number
}

/** A test may name the buyer, the listing and the show in which it was sold. */
export const readOrder = ({ customer, listing, live, ...values }: Data): Data => ({
  ...values,
  ...(typeof live === 'string' && {
    protectedData: { ...(values.protectedData as Data | undefined), liveId: idOf('listings', live) },
  }),
  ...(typeof customer === 'string' && { customerId: idOf('users', customer) }),
  ...(typeof listing === 'string' && { listingId: idOf('listings', listing) }),
})

/** By mail, unless the seller sees to it. What is sold in a show travels with what was sold before. */
const chosenShipping = (store: Store, buyer: User, listing: Listing, to: Address, liveId?: unknown): Shipping => {
  const byMail = { isBySeller: false, amount: 1250, rateId: 'usps_priority' }
  if (liveId) return findLiveShipping(store, buyer, listing, to, { shippingRateId: byMail.rateId, liveId }) ?? byMail
  return getDoesSellerShip(listing.publicData, to.country) ? { isBySeller: true, amount: 0 } : byMail
}

const opinion = { reviewRating: 5, reviewContent: 'Everything as agreed, with a kind word on top.' }

/** An order in a state, with the history that leads there. */
export const makeOrder = (id: string, values: Data, { store, clock }: Services): Order => {
  const { state = 'purchased', at, quantity = 1, offer, steps = stepsTo(state), ...given } = values as Course & Data
  const customerId = (given.customerId as string | undefined) ?? idOf('users', 'iris')
  const listing = store.get('listings', (given.listingId as string | undefined) ?? idOf('listings', 'pink-princess'))
  const customer = store.get('users', customerId)
  if (!listing || !customer) throw invalid('customer, listing: no such record.')
  if (steps.length === 0) throw invalid('state: no such state.')

  const address =
    (customer.protectedData.address as Address | undefined) ??
    ({ ...addressAt('place-brooklyn', `${customer.firstName} ${customer.lastName}`, '') } as Address)
  const { liveId } = (given.protectedData ?? {}) as Data
  const shipping = chosenShipping(store, customer, listing, address, liveId)
  const isPriced = steps.some(step => step !== 'transition/enquire')
  const order: Order = {
    id,
    customerId,
    providerId: listing.authorId,
    listingId: listing.id,
    transitions: [],
    lineItems: [],
    ...(isPriced &&
      priceFor(store, customer, { listing, quantity, offer, shipping: shipping.amount, isLive: liveId !== undefined })),
    protectedData: {
      ...(isPriced && shippingData(listing, address, shipping)),
      liveName: store.get('listings', String(liveId))?.title,
    },
    metadata: {},
    hasAgreedRate: steps.some(step => /offer|bid|negotiate/.test(step)),
  }
  const end = at ? Date.parse(at) : clock.now()
  const provider = store.get('users', listing.authorId)!
  const unitPrice = unitsOf(order)?.unitPrice.amount ?? 0
  if (steps.some(isOfferStep)) noteOffer(store, listing, customerId, id)
  const made = datedSteps(steps, end).reduce((now, step) => {
    const isPaidNext = stateAfterStep(step.transition) === 'pending-payment'
    const protectedData = isOfferStep(step.transition)
      ? { offerHistory: withOffer(now, step, step.by === 'provider' ? provider : customer, unitPrice) }
      : undefined
    const changes = isPaidNext ? { intentId: openIntent(store, now, 'card', now.payinTotal!.amount).id } : {}
    const next = stepped(now, { ...step, params: { protectedData }, changes })
    settleIntent(store, next, stateOf(next))
    leaveReview(store, next, { ...step, params: opinion })
    return next
  }, order)
  return deepMerge(made, given)
}
