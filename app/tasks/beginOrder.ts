import { updatePiMetadata } from '../api/backendOperations.ts'
import { type PaymentOptions, type Purchase, requestPayment } from '../api/purchase.ts'
import { storableError } from '../domain/errors.ts'
import { getNextStep, intentOf, isOfCheckout, isPaidInFour, isRefusedFor } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import type { Task } from '../store/runner.ts'
import { readFacts } from './purchaseFacts.ts'
import type { Services } from './watcher.ts'

type Begun =
  /** It can be paid now. */
  | { readonly kind: 'payable'; readonly order: Booking }
  /** It was paid already, or may have been. */
  | { readonly kind: 'asked'; readonly order: Booking }
  /** A won auction or an accepted offer that is no longer there. */
  | { readonly kind: 'over' }
  | { readonly kind: 'refused'; readonly answer: { readonly status: number; readonly body?: unknown } }

/** An answer that got lost, an order that ran out and another device each take one more look. */
const looks = 4

/**
 * One purchase is one order: what was begun for the same is paid as it is, and moves on where the choice is another.
 * `preview` is what the buyer was shown.
 */
export async function beginOrder(
  task: Task,
  services: Services,
  purchase: Purchase,
  orderId: string | null,
  preview: Booking,
  options: PaymentOptions,
): Promise<Begun> {
  const { listingId } = purchase
  let known = orderId
  let answer: { readonly status: number; readonly body?: unknown } = { status: 0 }
  for (let look = 0; look < looks; look++) {
    const facts = await readFacts(task, services, { listingId, orderId: known })
    if (!facts.ok) return { kind: 'refused', answer: facts }
    const { order } = facts
    const next = getNextStep({ ...facts, preview })
    if (order && next.kind === 'beginAnew') {
      if (!isOfCheckout(order)) return { kind: 'over' }
      known = null
      continue
    }
    if (order && next.kind !== 'pay') return { kind: 'asked', order }
    if (order && next.kind === 'pay' && next.isHeld && isPaidInFour(order) === options.isInFour)
      return { kind: 'payable', order }

    const token = await task.wait(services.tokenStore.getToken())
    const begun = await task.run(requestPayment({ ...purchase, order }, token, options))
    if (begun.ok) {
      const made = begun.transformed.bookings[begun.transformed.bookingId]!
      const { id: paymentIntentId } = intentOf(made)
      if (paymentIntentId) task.spawn(() => updatePiMetadata({ paymentIntentId, listingId }, token))
      return { kind: 'payable', order: made }
    }
    answer = begun
    // Begun all the same, perhaps, or another device was quicker.
    if (begun.status !== 0 && !isRefusedFor('transaction-invalid-transition')(storableError(begun))) break
  }
  return { kind: 'refused', answer }
}
