import type { PaymentOptions, Purchase } from '../../api/buying/purchase.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { openPayment } from './openPayment.ts'
import type { Failed } from './purchaseError.ts'
import { type PaymentOutcome, resolvePayment } from './resolvePayment.ts'

type End = Exclude<PaymentOutcome, { kind: 'left' }>

/**
 * Goes on until it is known what became of a payment, and no page on which it was left can take the money any more. It
 * is refused where the order can no longer be had as it was chosen.
 */
export async function settlePayment(
  task: Task,
  services: Services,
  purchase: Purchase & { readonly order: Booking },
  options: PaymentOptions,
  unsure?: () => void,
): Promise<End | { readonly kind: 'refused'; readonly answer: Failed }> {
  const settle = () => resolvePayment(task, services, purchase.order._id, unsure)
  let end = await settle()
  const wasLeft = end.kind === 'left'
  while (end.kind === 'left') {
    // It can still go through, until the next payment takes its place: with the price as it now is.
    const replaced = await openPayment(task, services, { ...purchase, order: end.order }, options)
    // It may have gone through just before.
    end = await settle()
    if (end.kind === 'left' && !replaced.ok && replaced.status) return { kind: 'refused', answer: replaced }
  }
  return wasLeft ? explained(end, 'screen:checkout:PaymentLeft') : end
}

/** Says why nothing was paid, in our words. */
export const explained = <E extends End>(end: E, message: string) =>
  end.kind === 'open'
    ? { ...end, payment: { state: 'open', ...end.payment, refusal: { message } } satisfies Payment }
    : end
