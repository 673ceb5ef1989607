import equal from 'fast-deep-equal'
import type { Money } from '../money.ts'
import { unitsOf } from '../records/lineItems.ts'
import type { Booking, Listing, OrderLike } from '../records/records.ts'
import { type OrderState, stateAfter } from './orderGraph.ts'
import {
  TRANSITION_REQUEST_PAYMENT,
  TRANSITION_REQUEST_PAYMENT_SYNC,
  txHasCompletedOffer,
  txIsAuctionPending,
  txLastTransition,
} from './orderProcess.ts'
import type { Payment } from './payment.ts'

/** What a buyer can do next about a purchase. */
export type NextStep =
  /** The price is on its way. */
  | { readonly kind: 'wait' }
  /** Nobody knows yet whether money was taken: until then nothing else may be paid. */
  | { readonly kind: 'ask' }
  /** `isHeld`: the payment that was begun is for just this, and can be tried again. */
  | { readonly kind: 'pay'; readonly total: Money; readonly isHeld: boolean }
  /** The money was taken; the order has to hear of it. */
  | { readonly kind: 'confirm' }
  | { readonly kind: 'bought' }
  /** The order has run out or was called off: it gives back by itself whatever was paid. */
  | { readonly kind: 'beginAnew' }
  /** The chosen rate no longer holds. */
  | { readonly kind: 'chooseRate' }
  /** It is gone, or fewer are left than were chosen: its page tells. */
  | { readonly kind: 'seePlant' }
  /** There is no price, and the error says why. */
  | { readonly kind: 'tryAgain' }

interface Facts {
  /** What the purchase has begun, or what it is to pay. */
  readonly order?: OrderLike
  /** The order's; nothing while it is not known. */
  readonly payment?: Payment
  /** The order as it would be with the present choice. */
  readonly preview?: OrderLike | null
  /** Why there is no preview. */
  readonly refusal?: { readonly apiErrors?: readonly unknown[] } | null
}

const over: readonly OrderState[] = ['payment-expired', 'auction-expired', 'canceled']
const bought: readonly (OrderState | undefined)[] = [
  'purchased',
  'delivered',
  'received-dispute-phase',
  'disputed',
  'received',
  'completed',
  'reviewed-by-customer',
  'reviewed-by-provider',
  'reviewed',
]

/** Paid, and not given back. */
export const isBought = (order?: OrderLike) => bought.includes(stateAfter(txLastTransition(order)))

/** A payment on a page of its own leads out of the graph. */
export const isPaymentBegun = (order?: OrderLike) => {
  const last = txLastTransition(order)
  return last === TRANSITION_REQUEST_PAYMENT_SYNC || stateAfter(last) === 'pending-payment'
}

export function getNextStep({ order, payment, preview, refusal }: Facts): NextStep {
  const state = stateAfter(txLastTransition(order))
  const isBegun = isPaymentBegun(order)
  // The order comes first: a payment reads "paid" also after its money went back.
  if (state && over.includes(state)) return { kind: 'beginAnew' }
  if (isBought(order)) return { kind: 'bought' }
  if (isBegun && intentOf(order).secret) {
    if (payment?.state === 'paid') return { kind: 'confirm' }
    if (!payment || payment.state === 'processing') return { kind: 'ask' }
  }
  const total = preview?.attributes?.payinTotal
  if (total) return { kind: 'pay', total, isHeld: payment?.state === 'open' && isSamePurchase(order, preview) }
  if (!refusal) return { kind: 'wait' }
  if (isRateRefused(refusal)) return { kind: 'chooseRate' }
  return { kind: isPlantRefused(refusal) ? 'seePlant' : 'tryAgain' }
}

export const isRefusedFor = (code: string) => (refusal?: Facts['refusal']) =>
  refusal?.apiErrors?.some(error => (error as { code?: string } | null)?.code === code) ?? false
export const isRateRefused = isRefusedFor('shipping-rate-changed')
export const isPlantRefused = (refusal: Facts['refusal']) =>
  ['transaction-insufficient-stock', 'listing-not-for-sale'].some(code => isRefusedFor(code)(refusal))

/** The same plants, on the same way to the same place, for the same money. */
export const isSamePurchase = (one?: OrderLike | null, other?: OrderLike | null) => equal(termsOf(one), termsOf(other))
const termsOf = (order?: OrderLike | null) => {
  const { payinTotal, lineItems, protectedData } = order?.attributes ?? {}
  return [payinTotal, lineItems, protectedData?.shippingAddressTo, protectedData?.shippingRateId]
}

export const isPaidInFour = (order?: OrderLike) => txLastTransition(order) === TRANSITION_REQUEST_PAYMENT_SYNC

/** The order's payment at the provider; with the secret its buyer can pay it and see what became of that. */
export const intentOf = (order?: OrderLike) => {
  const intents = order?.attributes?.protectedData?.stripePaymentIntents
  const { stripePaymentIntentId: id, stripePaymentIntentClientSecret: secret } = intents?.default ?? {}
  return { id, secret }
}

/** Won, agreed on or begun to buy, and not paid yet. */
export const isToPay = (order: OrderLike) =>
  isPaymentBegun(order) || txIsAuctionPending(order) || txHasCompletedOffer(order)

/** So long an order waits for its payment before the plants are for sale again. */
const waitingTime = 15 * 60_000

/** When an order that was begun to buy something at once runs out, if it still waits for its payment. */
export const paymentEnd = (order: Booking) =>
  isBuyNow(order) && isPaymentBegun(order)
    ? (order.attributes.lastTransitionedAt?.getTime() ?? 0) + waitingTime
    : undefined

/** How many plants an order that is being paid sets aside for its buyer. */
export const heldUnits = (order: Booking | undefined, now: number) =>
  order && now < (paymentEnd(order) ?? 0) ? unitsOf(order) : 0

const isFirst: readonly (string | undefined)[] = [TRANSITION_REQUEST_PAYMENT, TRANSITION_REQUEST_PAYMENT_SYNC]

// An order is paid where it came about: one from a bid or an offer by "Buy now", whenever its buyer likes; what is bought
// at once in the checkout, or in the room of its live show, while the plants are set aside.
type Made = OrderLike & Pick<Booking, 'liveId'>

/** Bought at once, without a bid or an offer before. */
export const isBuyNow = ({ attributes }: OrderLike) => isFirst.includes(attributes?.transitions?.[0]?.transition)
export const isOfCheckout = (order: Made) => isBuyNow(order) && !order.liveId
export const isOfShow = (order: Made) => isBuyNow(order) && Boolean(order.liveId)
/** Once its show is over there is no such room: it is paid in the checkout then. */
export const isPaidInRoom = (order: Made, show?: Pick<Listing, 'publicData'>) =>
  isOfShow(order) && !show?.publicData.isFinished

/** Won in an auction, or for an offer that was accepted. */
export const isAgreed = ({ attributes }: OrderLike) =>
  attributes?.transitions?.some(({ transition }) => agreed.includes(stateAfter(transition))) ?? false
const agreed: readonly (OrderState | undefined)[] = ['pending-confirm', 'pending-confirm-offer']

/**
 * A won auction or an accepted offer keeps the rate that was chosen with the bid or the offer: null where the seller
 * ships. One without any chooses like a new purchase.
 */
export const getAgreedRate = (order: OrderLike): AgreedRate | undefined => {
  if (!isAgreed(order)) return undefined
  const { shippingRateId: rateId, shippingFlatRate: amount, ownShipping } = order.attributes?.protectedData ?? {}
  if (ownShipping === true) return { rateId: null }
  return rateId ? { rateId, amount } : undefined
}
interface AgreedRate {
  readonly rateId: string | null
  readonly amount?: number | string
}
