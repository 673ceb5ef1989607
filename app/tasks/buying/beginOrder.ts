import type { PaymentOptions, Purchase } from '../../api/buying/purchase.ts'
import { storableError } from '../../domain/errors.ts'
import { getNextStep, isBuyNow, isPaidInFour, isPlantRefused, isRefusedFor } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { CheckoutState } from '../../store/buying/checkout.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { openPayment } from './openPayment.ts'
import { findPurchase } from './purchaseFacts.ts'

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

interface Known extends Pick<CheckoutState, 'orderId' | 'since'> {
  /** Whether an order is just what its buyer has on screen. */
  readonly isShown: (order: Booking) => boolean
}

/**
 * One purchase is one order: what was begun for the same is paid as it is, and moves on where the choice is another.
 * `since` is when the buyer first saw a price.
 */
export async function beginOrder(
  task: Task,
  services: Services,
  purchase: Purchase,
  { orderId, since, isShown }: Known,
  options: PaymentOptions,
): Promise<Begun> {
  const { listingId, show } = purchase
  let known = orderId
  let made: Booking | undefined
  let answer: { readonly status: number; readonly body?: unknown } = { status: 0 }
  for (let look = 0; look < looks; look++) {
    // Another device may have begun or bought the same since the price came.
    const facts = await findPurchase(task, services, { listingId, liveId: show?.liveId, orderId: known, made, since })
    if (!facts.ok) return { kind: 'refused', answer: facts }
    const { order, payment } = facts
    const next = getNextStep(facts)
    if (order && next.kind === 'beginAnew') {
      if (!isBuyNow(order)) return { kind: 'over' }
      known = null
      made = undefined
      continue
    }
    if (order && next.kind !== 'wait') return { kind: 'asked', order }
    const isHeld = order && payment?.state === 'open' && isShown(order) && isPaidInFour(order) === options.isInFour
    if (order && (isHeld || order === made)) return { kind: 'payable', order }
    if (!order && isSold(answer)) break

    const begun = await openPayment(task, services, { ...purchase, order }, options)
    if (begun.ok) {
      const now = begun.transformed.bookings[begun.transformed.bookingId]!
      if (order) return { kind: 'payable', order: now }
      // Another device may have begun one at the same moment: only one of them is paid.
      made = now
      known = now._id
      continue
    }
    answer = begun
    // Begun all the same, perhaps, or another device was quicker and holds the last plant.
    if (begun.status !== 0 && !isSold(begun) && !isRefusedFor('transaction-invalid-transition')(storableError(begun)))
      break
  }
  return { kind: 'refused', answer }
}

const isSold = (answer: { readonly status: number; readonly body?: unknown }) => isPlantRefused(storableError(answer))
