import { findBegunOrders, type Purchase, readOrder } from '../api/purchase.ts'
import { readPayment } from '../device/payments'
import type { Payment } from '../domain/payment.ts'
import { isOfCheckout, intentOf, isPaymentBegun } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import { selectPurchase } from '../store/checkoutSelectors.ts'
import { selectCurrentUserMembership } from '../store/currentUserSelectors.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import type { Services } from './watcher.ts'

/** What is chosen now; nothing before all of it is. */
export function purchaseIn(state: RootState, purchaseId: string): Purchase | undefined {
  const { listingId, quantity, addressTo, rateId, rateAmount, orderId } = selectPurchase(state, purchaseId)
  if (!listingId || rateId === undefined) return undefined
  const { listings, bookings } = state.entities
  const membership = selectCurrentUserMembership(state)
  const order = bookings[orderId ?? '']
  return { listingId, listing: listings[listingId], order, quantity, addressTo, rateId, rateAmount, membership }
}

type Facts =
  | { readonly ok: true; readonly order?: Booking; readonly payment?: Payment }
  | { readonly ok: false; readonly status: number; readonly body?: unknown }

/** Whether a purchase has begun an order is asked, never guessed: an answer may have got lost, or the app have ended. */
export async function readFacts(
  task: Task,
  { client }: Services,
  { listingId, orderId }: { listingId?: string; orderId?: string | null },
): Promise<Facts> {
  const answer = await task.run(orderId ? readOrder(client, orderId) : findBegunOrders(client))
  if (!answer.ok) return answer
  const orders = Object.values(answer.transformed.bookings)
  const order = orderId ? orders[0] : orders.find(one => one.listingId === listingId && isOfCheckout(one))
  const secret = isPaymentBegun(order) ? intentOf(order).secret : undefined
  return { ok: true, order, payment: secret ? await task.wait(readPayment(secret)) : undefined }
}
