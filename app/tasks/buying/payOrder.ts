/*
 * Takes a purchase from the price on screen to an outcome in the store. beginOrder yields the
 * order; a payable one is charged through payBegun, and one in any other state goes to
 * settlePayment. The choice and its preview are read at the start, and a payable order's total is
 * held against that preview before any charge. Refusals that came with an answer show their reason
 * and ask for a new preview; most other ends go through endPayment.
 */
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
import { canKeepCard, isCardGone } from './paidCard.ts'
import { boughtOtherwise, plantError } from './plantError.ts'
import { type Failed, priceChanged, systemError } from './purchaseError.ts'
import { purchaseIn } from './purchaseFacts.ts'
import { explained, payBegun, settlePayment } from './settlePayment.ts'
import { owePaymentNews } from './untoldPayments.ts'

/** Pays what the screen shows, once, and never another sum. */
export async function payOrder(task: Task, services: Services, request: ActionOf<typeof checkout.payOrder>) {
  const { purchaseId } = request
  const { way } = request.payload
  const fail = (error: StoredError) => failPurchase(task, purchaseId, error)

  // Read together before the first await, so that a later choice on screen does not alter what is
  // paid. A rateId of null passes purchaseIn, one still undefined does not.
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
        ? priceChanged(preview.attributes.payinTotal)
        : await plantError(task, services, purchase.listingId, answer),
    )

  const isShown = (order: Booking) => isSamePurchase(order, preview)
  const begun = await beginOrder(task, services, purchase, { orderId, since, isShown }, options)
  if (begun.kind === 'over') return fail(systemError('OrderExpired'))
  if (begun.kind === 'refused') {
    // The price came, so that nothing was begun before without our knowing.
    return begun.answer.status === 0 ? fail(systemError('NotCharged')) : refuse(begun.answer)
  }
  const { order } = begun
  if (begun.kind === 'payable') {
    // Put before the totals are compared: even after a changed price, the next try knows which
    // order to go on with.
    task.put(checkout.orderFound(purchaseId, order._id, { state: 'open' }))
    // With 5750 shown and 6000 in the order, nothing is charged: the order becomes the preview,
    // and the next try compares with 6000.
    if (totalOf(order) !== totalOf(preview)) {
      task.put(checkout.orderPreviewed(purchaseId, order))
      return fail(priceChanged(preview.attributes.payinTotal))
    }
    owePaymentNews(task, order._id)
  }

  const unsure = () => task.put(checkout.paymentUnsure(purchaseId))
  const charge = (order: Booking) => chargeOrder(task, purchaseId, order, way, isKept)
  // Only a payable order comes with the means to charge it.
  const end =
    begun.kind === 'payable'
      ? await payBegun(task, services, { ...purchase, order }, options, charge, unsure)
      : await settlePayment(task, services, { ...purchase, order }, options, unsure)
  if (end.kind === 'refused') return refuse(end.answer)
  // One from a bid or an offer is this purchase, wherever it is paid.
  if (end.kind === 'bought' && begun.kind === 'asked' && isOfCheckout(order) && !isShown(end.order)) {
    // The bought order is let go before the new preview, which would otherwise take it up again;
    // once told, it no longer counts as news in findPurchase or plantError.
    task.put(checkout.orderFound(purchaseId, null))
    task.put(checkout.purchaseTold(end.order._id))
    return lookAnew(await boughtOtherwise(task, services, end.order))
  }
  const { card } = selectPurchase(task.state(), purchaseId)
  const isSaved = !isInFour && card !== undefined && !card.isUsingNewCard
  // Fetches the user anew, so it is asked only where nothing was taken and a saved card was to
  // pay.
  const isGone = end.kind === 'open' && isSaved && (await isCardGone(task, services, card.id))
  endPayment(task, services, order, isGone ? explained(end, 'screen:checkout:CardGone') : end)
  // Looks at the buyer's wish, not at isKept: where canKeepCard failed, keepPaidCard can still
  // tell them that the card was not kept.
  if (end.kind === 'bought' && !way.isInFour && way.isKept)
    task.put(checkout.keepPaidCard(purchaseId, end.order, way.cardId))
}

const totalOf = ({ attributes }: Booking) => attributes.payinTotal?.amount
