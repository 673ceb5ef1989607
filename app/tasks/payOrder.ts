import { payByCard, payInFour } from '../device/payments'
import { storableError } from '../domain/errors.ts'
import { payerOf } from '../domain/payer.ts'
import { intentOf, isRateRefused } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import type { ActionOf } from '../store/actions.ts'
import * as checkout from '../store/checkout.ts'
import { selectPurchase } from '../store/checkoutSelectors.ts'
import { selectMyUser } from '../store/currentUserSelectors.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'
import { beginOrder } from './beginOrder.ts'
import { endPayment } from './endPayment.ts'
import { failPurchase } from './failPurchase.ts'
import { openPayment } from './openPayment.ts'
import { canKeepCard, isCardGone, keepPaidCard } from './paidCard.ts'
import { plantError } from './plantError.ts'
import { systemError } from './purchaseError.ts'
import { purchaseIn } from './purchaseFacts.ts'
import { settlePayment } from './settlePayment.ts'
import { owePaymentNews } from './untoldPayments.ts'
import type { Services } from './watcher.ts'

/** Pays what the screen shows, once, and never another sum. */
export async function payOrder(task: Task, services: Services, request: ActionOf<typeof checkout.payOrder>) {
  const { purchaseId } = request
  const { way } = request.payload
  const fail = (error: StoredError) => failPurchase(task, purchaseId, error)

  const purchase = purchaseIn(task.state(), purchaseId)
  const { preview, orderId } = selectPurchase(task.state(), purchaseId)
  if (!purchase || !preview) return fail(systemError('PaymentError'))
  const isInFour = way.isInFour === true
  const isKept = !way.isInFour && way.isKept === true && (await canKeepCard(task, services))
  const options = { isInFour, isKept }

  const begun = await beginOrder(task, services, purchase, orderId, preview, options)
  if (begun.kind === 'over') return fail(systemError('OrderExpired'))
  if (begun.kind === 'refused') {
    // The price came, so that nothing was begun before without our knowing.
    if (begun.answer.status === 0) return fail(systemError('NotCharged'))
    const isRateNew = isRateRefused(storableError(begun.answer))
    fail(isRateNew ? systemError('PriceChanged') : await plantError(task, services, purchase.listingId, begun.answer))
    // The price on screen may no longer be had.
    return task.put(checkout.previewOrder(purchaseId))
  }
  const { order } = begun
  if (begun.kind === 'payable') {
    task.put(checkout.orderFound(purchaseId, order._id, { state: 'open' }))
    if (totalOf(order) !== totalOf(preview)) {
      task.put(checkout.orderPreviewed(purchaseId, order))
      return fail(systemError('PriceChanged'))
    }
    owePaymentNews(task, order._id)
    await charge(order)
  }

  const settle = () => settlePayment(task, services, order._id, () => task.put(checkout.paymentUnsure(purchaseId)))
  let end = await settle()
  while (end.kind === 'left') {
    await openPayment(task, services, { ...purchase, order: end.order }, options)
    end = await settle()
  }
  if (end.kind === 'open' && !isInFour && (await isCardGone(task, services, purchaseId)))
    end = { kind: 'open', payment: { state: 'open', ...end.payment, refusal: { message: 'screen:checkout:CardGone' } } }
  endPayment(task, services, order, end)
  if (end.kind === 'bought' && !way.isInFour && way.isKept) await keepPaidCard(task, services, way.cardId)

  function charge(order: Booking) {
    const { secret = '' } = intentOf(order)
    if (!way.isInFour) return task.wait(payByCard(secret, way.cardId, isKept))
    const visit = async (url: string) => {
      task.put(checkout.paymentPageOpened(purchaseId, url))
      await task.waitForState(state => !selectPurchase(state, purchaseId).paymentPage)
    }
    return task.wait(payInFour(secret, payerOf(selectMyUser(task.state()), purchase!.addressTo), visit))
  }
}

const totalOf = ({ attributes }: Booking) => attributes.payinTotal?.amount
