import { findBegunOrders, type Purchase } from '../../api/buying/purchase.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { readPayment } from '../../device/payments/payments'
import { pickOrder } from '../../domain/buying/pickOrder.ts'
import { TRANSITION_CONFIRM_PAYMENT } from '../../domain/orders/orderProcess.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import { intentOf, isBuyNow, isPaymentBegun } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserMembership } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'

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

async function paymentOf(task: Task, order?: Booking) {
  const { secret } = intentOf(order)
  return secret ? task.wait(readPayment(secret)) : undefined
}

export async function readFacts(task: Task, { client }: Services, orderId: string): Promise<Facts> {
  const answer = await task.run(readOrder(client, orderId))
  if (!answer.ok) return answer
  const order = answer.transformed.bookings[orderId]
  return { ok: true, order, payment: await paymentOf(task, order) }
}

const unpaid = (order: Booking): Facts => ({ ok: true, order, payment: { state: 'open' } })

interface Sought {
  readonly listingId: string
  /** The show in which it is bought. */
  readonly liveId?: string
  /** What this purchase has begun, as far as this device knows. */
  readonly orderId: string | null
  /** The same, where it was begun just now: nobody has paid for it yet. */
  readonly made?: Booking
  /** Also finds what was bought after this time, and its buyer has not heard of here. */
  readonly since?: Date
}

/**
 * Whether a purchase has begun an order is asked, never guessed: an answer may have got lost, the app have ended, or
 * another device be at the same.
 */
export async function findPurchase(task: Task, services: Services, sought: Sought): Promise<Facts> {
  const { listingId, liveId, orderId, made, since } = sought
  const [known, begun] = await task.wait(
    Promise.all([
      made ? unpaid(made) : orderId ? readFacts(task, services, orderId) : undefined,
      task.run(findBegunOrders(services.client, ...(since ? [TRANSITION_CONFIRM_PAYMENT] : []))),
    ]),
  )
  if (known && (!known.ok || (known.order && !isBuyNow(known.order)))) return known
  if (!begun.ok) return begun
  const isMeant = (order: Booking) => {
    const { lastTransitionedAt: at } = order.attributes
    const isNew = since !== undefined && at !== undefined && at > since && !task.state().toldPurchases[order._id]
    const isSame = order.listingId === listingId && order.liveId === liveId && isBuyNow(order)
    return isSame && (isPaymentBegun(order) || isNew)
  }
  const others = Object.values(begun.transformed.bookings).filter(order => order._id !== orderId && isMeant(order))
  const found = await task.wait(
    Promise.all(others.map(async order => ({ order, payment: await paymentOf(task, order) }))),
  )
  return { ok: true, ...pickOrder(known ? [known, ...found] : found) }
}
