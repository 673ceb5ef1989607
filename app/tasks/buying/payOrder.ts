import { storableError } from '../../domain/errors.ts'
import { isOfCheckout, isRateRefused, isSamePurchase } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { beginOrder } from './beginOrder.ts'
import { chargeOrder } from './chargeOrder.ts'
import { endPayment } from './endPayment.ts'
import { failPurchase } from './failPurchase.ts'
import { openPayment } from './openPayment.ts'
import { canKeepCard, isCardGone } from './paidCard.ts'
import { plantError } from './plantError.ts'
import { boughtOtherwise, type Failed, priceChanged, systemError } from './purchaseError.ts'
import { purchaseIn } from './purchaseFacts.ts'
import { resolvePayment } from './resolvePayment.ts'
import { owePaymentNews } from './untoldPayments.ts'

/** Pays what the screen shows, once, and never another sum. */
export async function payOrder(task: Task, services: Services, request: ActionOf<typeof checkout.payOrder>) {
  const { purchaseId } = request
  const { way } = request.payload
  const fail = (error: StoredError) => failPurchase(task, purchaseId, error)

  const purchase = purchaseIn(task.state(), purchaseId)
  const { preview, orderId, since } = selectPurchase(task.state(), purchaseId)
  if (!purchase || !preview) return fail(systemError('PaymentError'))
  const isInFour = way.isInFour === true
  const isKept = !way.isInFour && way.isKept === true && (await canKeepCard(task, services))
  const options = { isInFour, isKept }

  /** The price on screen may no longer be had. */
  const lookAnew = (error: StoredError) => {
    fail(error)
    task.put(checkout.previewOrder(purchaseId))
  }
  const refuse = async (answer: Failed) =>
    lookAnew(
      isRateRefused(storableError(answer))
        ? priceChanged(preview)
        : await plantError(task, services, purchase.listingId, answer),
    )

  const begun = await beginOrder(task, services, purchase, { orderId, since, preview }, options)
  if (begun.kind === 'over') return fail(systemError('OrderExpired'))
  if (begun.kind === 'refused') {
    // The price came, so that nothing was begun before without our knowing.
    return begun.answer.status === 0 ? fail(systemError('NotCharged')) : refuse(begun.answer)
  }
  const { order } = begun
  if (begun.kind === 'payable') {
    task.put(checkout.orderFound(purchaseId, order._id, { state: 'open' }))
    if (totalOf(order) !== totalOf(preview)) {
      task.put(checkout.orderPreviewed(purchaseId, order))
      return fail(priceChanged(preview))
    }
    owePaymentNews(task, order._id)
    await chargeOrder(task, purchaseId, order, way, isKept)
  }

  const settle = () => resolvePayment(task, services, order._id, () => task.put(checkout.paymentUnsure(purchaseId)))
  let end = await settle()
  let isLeft = false
  while (end.kind === 'left') {
    isLeft = true
    // It can still go through, until the next payment takes its place: with the price as it now is.
    const replaced = await openPayment(task, services, { ...purchase, order: end.order }, options)
    // It may have gone through just before.
    end = await settle()
    if (end.kind === 'left' && !replaced.ok && replaced.status) return refuse(replaced)
  }
  // One from a bid or an offer is this purchase, wherever it is paid.
  if (end.kind === 'bought' && begun.kind === 'asked' && isOfCheckout(order) && !isSamePurchase(end.order, preview)) {
    task.put(checkout.orderFound(purchaseId, null))
    task.put(checkout.purchaseTold(end.order._id))
    return lookAnew(boughtOtherwise(end.order))
  }
  if (end.kind === 'open') {
    const isGone = !isInFour && (await isCardGone(task, services, purchaseId))
    const message = isGone ? 'screen:checkout:CardGone' : isLeft && 'screen:checkout:PaymentLeft'
    if (message) end = { kind: 'open', payment: { state: 'open', ...end.payment, refusal: { message } } }
  }
  endPayment(task, services, order, end)
  if (end.kind === 'bought' && !way.isInFour && way.isKept)
    task.put(checkout.keepPaidCard(purchaseId, end.order, way.cardId))
}

const totalOf = ({ attributes }: Booking) => attributes.payinTotal?.amount
