import type { Booking } from '../records/records.ts'
import { webAddress } from '../webAddress.ts'
import { canReach, type Goal, goals } from './orderGoals.ts'
import {
  txHasBeenPurchased,
  txHasBeenReceived,
  txIsAuctionPending,
  txIsCancelled,
  txIsDelivered,
  txIsPurchased,
  txIsReceivedDisputePhase,
  txIsReserveAuctionPending,
  type TxRole,
} from './orderProcess.ts'
import { isToPay, paymentEnd } from './purchase.ts'

export type OrderAction = keyof typeof goals | 'makeOffer' | 'pay'

/** Steps that are one tap on the order's page, and that nobody can take back. */
export const stepTitles = {
  ship: 'screen:booking:ShippedOrder',
  receive: 'screen:booking:ReceivedOrder',
  acceptBid: 'screen:booking:AcceptAuctionOffer',
} as const satisfies { [step in keyof typeof goals]?: string }

const day = 24 * 3_600_000
const sellerDecides = 5 * day
const disputeWindow = 3 * day

/** When an order runs out unless somebody acts; the marketplace then sees to it by itself. */
export function getDeadline(order: Booking): number | undefined {
  const time = txIsReserveAuctionPending(order) ? sellerDecides : txIsReceivedDisputePhase(order) && disputeWindow
  if (!time) return paymentEnd(order)
  const { lastTransitionedAt } = order.attributes
  return lastTransitionedAt && lastTransitionedAt.getTime() + time
}

/** What one side can do about an order now. */
export function getOrderActions(order: Booking, role: TxRole, now: number): readonly OrderAction[] {
  if (now >= (getDeadline(order) ?? Infinity)) return []
  return [
    ...(Object.entries(goals) as [keyof typeof goals, Goal][])
      .filter(([, goal]) => canReach(goal, order, role))
      .map(([name]) => name),
    ...(role === 'provider' && txIsReserveAuctionPending(order) ? (['makeOffer'] as const) : []),
    ...(role === 'customer' && isToPay(order) ? (['pay'] as const) : []),
  ]
}

/** Whether one side has to send, receive, pay or decide something. */
export const needsAttention = (order: Booking, role: TxRole) =>
  role === 'provider'
    ? txIsPurchased(order) || txIsAuctionPending(order) || txIsReserveAuctionPending(order)
    : txIsDelivered(order) || isToPay(order)

/** Paid, and neither called off nor received: its parcel is the seller's business. */
export const isToBeSent = (order: Booking) =>
  txHasBeenPurchased(order) && !txIsCancelled(order) && !txHasBeenReceived(order)

/** The addresses of the parcel's papers; the marketplace passes on what a carrier says. */
export function getParcel({ attributes }: Booking) {
  const { label_url: label = '', tracking_url_provider: tracking = '' } = attributes.metadata?.shippingTransaction ?? {}
  return { label: webAddress(label)?.href, tracking: webAddress(tracking)?.href }
}
