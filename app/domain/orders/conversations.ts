import type { Booking } from '../records/records.ts'
import { txHasCompletedOffer, txIsInNegotiation, type TxRole } from './orderProcess.ts'

/** Whether the two sides of an order have anything to talk about yet: words, or an offer. */
export const isConversation = (order: Booking) =>
  order.lastMessageAt !== undefined || txIsInNegotiation(order) || txHasCompletedOffer(order)

/** Whether the other side wrote, or offered something, since this one looked. */
export const isUnread = ({ attributes: { metadata } }: Booking, role: TxRole) =>
  (role === 'provider' ? metadata?.messageNotRodeByProvider : metadata?.messageNotRodeByCustomer) ?? false

/** Those who wait for an answer come first, the longest wait before all. */
export function inOrderOfWaiting(conversations: readonly Booking[], role: TxRole): readonly Booking[] {
  const waiting = conversations.filter(order => isUnread(order, role))
  return [...waiting.reverse(), ...conversations.filter(order => !isUnread(order, role))]
}
