import type { Money } from '../money.ts'
import { txHasCompletedOffer, txIsInNegotiation, type TxRole } from '../orders/orderProcess.ts'
import { LINE_ITEM_UNITS } from '../records/lineItems.ts'
import type { OrderLike } from '../records/records.ts'

export interface StandingOffer {
  readonly by: TxRole
  readonly price?: Money
  /** The other side has said yes. */
  readonly isAccepted: boolean
}

/** The price on which a negotiation stands, and who named it. */
export function getStandingOffer(order: OrderLike | undefined): StandingOffer | undefined {
  const isAccepted = txHasCompletedOffer(order)
  if (!isAccepted && !txIsInNegotiation(order)) return undefined
  const { transitions = [], lineItems = [] } = order?.attributes ?? {}
  const isSellersStep = transitions.at(-1)?.by === 'provider'
  return {
    by: isSellersStep === isAccepted ? 'customer' : 'provider',
    price: lineItems.find(({ code }) => code === LINE_ITEM_UNITS)?.lineTotal,
    isAccepted,
  }
}

interface NewOffer {
  readonly by: TxRole
  readonly price: Money
  /** It answers another one. */
  readonly isCounter: boolean
}

/** Why nobody can name this price any more: it would begin a second sale. */
export function whyNoOffer(order: OrderLike | undefined, { by, price, isCounter }: NewOffer) {
  if (isCounter && !order) return 'NegotiationOver'
  return getStandingOffer(order)?.isAccepted && !isOfferMade(order, by, price) ? 'OfferAccepted' : undefined
}

/** Whether somebody has made just this offer, and it still stands: made once more, it would say nothing new. */
export function isOfferMade(order: OrderLike | undefined, by: TxRole, { amount }: Money) {
  const standing = getStandingOffer(order)
  return standing?.by === by && standing.price?.amount === amount
}

const lifetime = 5 * 24 * 3_600_000

/** Until when an offer can be accepted. */
export const getOfferEnd = (order: OrderLike | undefined) =>
  (order?.attributes?.lastTransitionedAt?.getTime() ?? NaN) + lifetime
