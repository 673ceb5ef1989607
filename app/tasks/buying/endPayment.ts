import { isBuyNow, isOfCheckout, isPaidInFour, isPaidInRoom } from '../../domain/orders/purchase.ts'
import { unitsOf } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
import { isOpen, navigate } from '../../navigation/service.ts'
import { orderFound, paymentFailed } from '../../store/buying/checkout.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { alertNotPaid, toCheckout } from './failPurchase.ts'
import { finishPurchase, purchasesOf } from './finishPurchase.ts'
import { refusalError, systemError } from './purchaseError.ts'
import type { PaymentOutcome } from './resolvePayment.ts'
import { paymentNewsTold } from './untoldPayments.ts'

/** Tells the buyer what became of a payment, wherever they are. */
export function endPayment(task: Task, services: Services, order: Booking, end: PaymentOutcome) {
  if (end.kind === 'left') return
  if (end.kind === 'bought') finishPurchase(task, services, end.order)
  else tellNotPaid(task, order, end)
  // Last: phones end an app at any moment.
  paymentNewsTold(task, order._id)
}

type NotPaid = Extract<PaymentOutcome, { kind: 'open' | 'over' }>

function tellNotPaid(task: Task, order: Booking, end: NotPaid) {
  const isOver = end.kind === 'over'
  const error = whyNotPaid(order, end)
  const purchases = purchasesOf(task, order).map(([purchaseId]) => purchaseId)
  const isAgreed = !isBuyNow(order)
  for (const purchaseId of purchases) {
    // Another order would have the price of the listing, not the agreed one.
    task.put(isOver && !isAgreed ? orderFound(purchaseId, null) : orderFound(purchaseId, order._id, end.payment))
    task.put(paymentFailed(purchaseId, error))
  }
  if (purchases.some(purchaseId => isOpen('CheckoutPaymentStep', { purchaseId }))) return
  alertNotPaid(order.listingTitle, error, isOver && isAgreed ? undefined : wayToPay(task, order))
}

export function whyNotPaid(order: Booking, { kind, payment }: NotPaid) {
  const isOver = kind === 'over'
  if (isOver && payment?.state !== 'canceled') return systemError('OrderExpired')
  return refusalError(payment, isOver || isPaidInFour(order))
}

/** Where the same can be bought once more; its show may end before that is pressed. */
export const wayToPay = (task: Task, order: Booking) => () => {
  const { _id: bookingId, listingId, liveId = '' } = order
  if (isPaidInRoom(order, task.state().entities.listings[liveId])) navigate('LiveSession', { liveId })
  else toCheckout({ listingId, quantity: unitsOf(order), ...(!isOfCheckout(order) && { bookingId }) })()
}
