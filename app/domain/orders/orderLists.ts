import type { Booking } from '../records/records.ts'
import { inOrderOfWaiting } from './conversations.ts'
import { type TransitionName, TRANSITIONS } from './orderGraph.ts'
import { TRANSITION_REQUEST_PAYMENT_SYNC, txLastTransition, type TxRole } from './orderProcess.ts'

/** An order is in no list while it is a question, a counter-offer or nothing any more. */
const unlisted: readonly TransitionName[] = [
  'transition/enquire',
  'transition/customer-update-offer',
  'transition/provider-update-offer',
  'transition/expire-payment',
  'transition/expire-reserve-pending',
]
/** The last steps of the orders that people see in their lists. */
export const listedSteps: readonly string[] = [
  ...new Set(TRANSITIONS.filter(step => !unlisted.includes(step))),
  // Whoever left the provider's page unpaid finds the way to pay there.
  TRANSITION_REQUEST_PAYMENT_SYNC,
]

const isListed = (order: Booking) => listedSteps.includes(txLastTransition(order) ?? '')

/** Whether something happened to an order that this side has not looked at. */
export const isUnopened = ({ attributes: { metadata } }: Booking, role: TxRole) =>
  (role === 'provider' ? metadata?.hasNotBeenOpenedByProvider : metadata?.hasNotBeenOpenedByCustomer) ?? false

/** Whether somebody would find news of this order in their list of what they bought, or sold. */
export const isNews = (order: Booking, myId: string, role: TxRole) =>
  order[`${role}Id`] === myId && isListed(order) && isUnopened(order, role)

/** How the orders of one page stand: what was sold in a show together and before all others, then unread words first. */
export const inPageOrder = (page: readonly Booking[], role: TxRole) =>
  [...inOrderOfWaiting(page, role)].sort(({ liveId: a = '' }, { liveId: b = '' }) => (a < b ? 1 : a > b ? -1 : 0))

const news: readonly TransitionName[] = [
  'transition/auto-payment',
  'transition/confirm-payment',
  'transition/request-payment-after-bid',
  'transition/request-payment-after-reserve-bid',
]
/** The last steps of the orders that come first in a list, the latest before all. */
const comeFirst: Readonly<Record<TxRole, readonly TransitionName[]>> = {
  provider: news,
  customer: [...news, 'transition/accept-reserve-bid', 'transition/negotiate-amount'],
}

export function sortBookingsByAttention(orders: readonly Booking[], role: TxRole): readonly Booking[] {
  const isFirst = (order: Booking) => comeFirst[role].includes(txLastTransition(order) as TransitionName)
  const lastStep = ({ attributes }: Booking) => attributes.lastTransitionedAt?.getTime() ?? 0
  return [
    ...orders.filter(isFirst).sort((a, b) => lastStep(b) - lastStep(a)),
    ...orders.filter(order => !isFirst(order)),
  ]
}
