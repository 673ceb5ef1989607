import type { PaymentOptions, Purchase } from '../../api/buying/purchase.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import { intentOf, isPaidInFour } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { openPayment } from './openPayment.ts'
import type { Failed } from './purchaseError.ts'
import { type PaymentOutcome, resolvePayment } from './resolvePayment.ts'

type End = Exclude<PaymentOutcome, { kind: 'left' }>
type Settled = End | { readonly kind: 'refused'; readonly answer: Failed }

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
): Promise<Settled> {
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

/** The same, for an order that is to be charged first. */
export async function payBegun(
  task: Task,
  services: Services,
  purchase: Purchase & { readonly order: Booking },
  options: PaymentOptions,
  charge: (order: Booking) => Promise<unknown>,
  unsure?: () => void,
): Promise<Settled> {
  const pay = async (order: Booking) => {
    await charge(order)
    return settlePayment(task, services, { ...purchase, order }, options, unsure)
  }
  const { order } = purchase
  const end = await pay(order)
  const now = task.state().entities.bookings[order._id]
  return end.kind === 'open' && !end.payment?.refusal && now && isReplaced(order, now) ? pay(now) : end
}

/** Another device has paid for the same at that moment: its payment took the place of ours, which took no money. */
const isReplaced = (order: Booking, now: Booking) =>
  intentOf(now).id !== intentOf(order).id &&
  now.attributes.payinTotal?.amount === order.attributes.payinTotal?.amount &&
  !isPaidInFour(order) &&
  !isPaidInFour(now)

/** Says why nothing was paid, in our words. */
export const explained = <E extends End>(end: E, message: string) =>
  end.kind === 'open'
    ? { ...end, payment: { state: 'open', ...end.payment, refusal: { message } } satisfies Payment }
    : end
