import { takeStep } from '../../api/orders/orders.ts'
import { isDenied } from '../../domain/errors.ts'
import { TRANSITION_CONFIRM_PAYMENT } from '../../domain/orders/orderProcess.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import { getNextStep } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { backoffOf } from '../backoff.ts'
import type { Services } from '../watcher.ts'
import { readFacts } from './purchaseFacts.ts'

export type PaymentOutcome =
  | { readonly kind: 'bought'; readonly order: Booking }
  /** Nothing was taken. */
  | { readonly kind: 'open'; readonly payment?: Payment }
  /** The same, but it can still go through on the page on which its buyer left it. */
  | { readonly kind: 'left'; readonly order: Booking }
  /** The order ran out: whatever was taken goes back by itself. */
  | { readonly kind: 'over'; readonly payment?: Payment }

/**
 * The provider was asked for the money: goes on until it is known what became of that, and the order has heard of it.
 * `unsure` is called when this takes longer.
 */
export async function resolvePayment(
  task: Task,
  services: Services,
  orderId: string,
  unsure: () => void = () => {},
): Promise<PaymentOutcome> {
  const rest = backoffOf(task)
  for (let look = 0; ; look++) {
    const told = await task.run(takeStep(services.client, orderId, TRANSITION_CONFIRM_PAYMENT))
    if (told.ok) return { kind: 'bought', order: told.transformed.bookings[orderId]! }
    const facts = await readFacts(task, services, orderId)
    const next = facts.ok ? getNextStep(facts) : undefined
    if (facts.ok && next?.kind === 'bought') return { kind: 'bought', order: facts.order! }
    if (next?.kind === 'beginAnew') return { kind: 'over', payment: facts.ok ? facts.payment : undefined }
    if (facts.ok && next?.kind === 'wait') {
      if (facts.payment?.state !== 'elsewhere') return { kind: 'open', payment: facts.payment }
      // Whoever leaves that page may have agreed on it just before.
      if (look > 0) return { kind: 'left', order: facts.order! }
    }
    // The log-out that follows ends this task; whoever signs in again is asked about anew.
    if (!facts.ok && isDenied(facts.status)) task.put(getCurrentUser())
    // The first time only an answer got lost, most likely.
    if (look === 0 && next?.kind === 'confirm') continue
    unsure()
    await rest()
  }
}
