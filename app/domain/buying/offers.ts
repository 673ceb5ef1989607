import { isSameAddress } from '../address.ts'
import type { Money } from '../money.ts'
import { type OrderState, stateAfter } from '../orders/orderGraph.ts'
import { txHasCompletedOffer, txIsInNegotiation, type TxRole } from '../orders/orderProcess.ts'
import { isPaymentBegun } from '../orders/purchase.ts'
import { LINE_ITEM_UNITS } from '../records/lineItems.ts'
import type { OrderLike } from '../records/records.ts'
import type { SavedRate } from './shippingRates.ts'

export interface StandingOffer {
  readonly by: TxRole
  readonly price?: Money
  /** The other side has said yes. */
  readonly isAccepted: boolean
}

const ofNegotiation: readonly (OrderState | undefined)[] = ['negotiation', 'pending-confirm-offer']

/** The price on which a negotiation stands, and who named it; an accepted one stands until it is paid. */
export function getStandingOffer(order: OrderLike | undefined): StandingOffer | undefined {
  const { transitions = [], lineItems = [] } = order?.attributes ?? {}
  const lastStep = transitions.findLast(({ transition }) => ofNegotiation.includes(stateAfter(transition)))
  const isAccepted = txHasCompletedOffer(order) || (lastStep !== undefined && isPaymentBegun(order))
  if (!isAccepted && !txIsInNegotiation(order)) return undefined
  const isSellersStep = lastStep?.by === 'provider'
  return {
    by: isSellersStep === isAccepted ? 'customer' : 'provider',
    price: lineItems.find(({ code }) => code === LINE_ITEM_UNITS)?.lineTotal,
    isAccepted,
  }
}

interface NewOffer {
  readonly by: TxRole
  readonly price: Money
  /** How the buyer wants the plant sent by now. */
  readonly rate?: SavedRate
}

/** Why nobody can name this price any more: it would begin a second sale. */
export function whyNoOffer(order: OrderLike | undefined, offer: NewOffer, isCounter: boolean) {
  if (isCounter && !order) return 'NegotiationOver'
  return getStandingOffer(order)?.isAccepted && !isOfferMade(order, offer) ? 'OfferAccepted' : undefined
}

/**
 * Whether somebody has made just this offer, and it still stands: made once more, it would say nothing new. A buyer's
 * offer is another one where the plant is to go elsewhere, or by another rate.
 */
export function isOfferMade(order: OrderLike | undefined, { by, price, rate }: NewOffer) {
  const standing = getStandingOffer(order)
  if (standing?.by !== by || standing.price?.amount !== price.amount) return false
  return by === 'provider' || !rate || isSentBy(order, rate)
}

/** Where the seller ships, the order has no rate. */
function isSentBy(order: OrderLike | undefined, { id, amount, shippingAddressTo }: SavedRate) {
  const { shippingRateId, shippingFlatRate, shippingAddressTo: to } = order?.attributes?.protectedData ?? {}
  const isSameRate = (shippingRateId ?? 'ownShipping') === id && Number(shippingFlatRate ?? 0) === Number(amount ?? 0)
  return isSameRate && isSameAddress(to, shippingAddressTo)
}

const lifetime = 5 * 24 * 3_600_000

/** Until when an offer can be accepted. */
export const getOfferEnd = (order: OrderLike | undefined) =>
  (order?.attributes?.lastTransitionedAt?.getTime() ?? NaN) + lifetime
