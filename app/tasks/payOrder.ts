import { payByCard, payInFour } from '../device/payments'
import { storableError } from '../domain/errors.ts'
import { payerOf } from '../domain/payer.ts'
import { intentOf, isRateRefused } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import type { ActionOf } from '../store/actions.ts'
import * as checkout from '../store/checkout.ts'
import { selectMyUser } from '../store/currentUserSelectors.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'
import { beginOrder } from './beginOrder.ts'
import { finishPurchase } from './finishPurchase.ts'
import { canKeepCard, keepPaidCard } from './paidCard.ts'
import { purchaseError, refusalError, systemError } from './purchaseError.ts'
import { purchaseIn } from './purchaseFacts.ts'
import { settlePayment } from './settlePayment.ts'
import type { Services } from './watcher.ts'

/** Pays what the screen shows, once, and never another sum. */
export async function payOrder(task: Task, services: Services, request: ActionOf<typeof checkout.payOrder>) {
  const { listingId, way } = request.payload
  // Somebody may have left since, and begun another purchase.
  const tell = (action: Parameters<Task['put']>[0]) => {
    if (task.state().checkoutScreen.listingId === listingId) task.put(action)
  }
  const fail = (error: StoredError) => tell(checkout.paymentFailed(error))

  const purchase = purchaseIn(task.state())
  const { preview, orderId } = task.state().checkoutScreen
  if (!purchase || !preview) return fail(systemError('PaymentError'))
  const isInFour = way.isInFour === true
  const isKept = !way.isInFour && way.isKept === true && (await canKeepCard(task, services))

  const begun = await beginOrder(task, services, purchase, orderId, preview, { isInFour, isKept })
  if (begun.kind === 'over') return fail(systemError('OrderExpired'))
  if (begun.kind === 'refused') {
    // The price came, so that nothing was begun before without our knowing.
    if (begun.answer.status === 0) return fail(systemError('NotCharged'))
    if (!isRateRefused(storableError(begun.answer))) return fail(purchaseError(task, begun.answer))
    fail(systemError('PriceChanged'))
    return tell(checkout.previewOrder())
  }
  const { order } = begun
  if (begun.kind === 'payable') {
    tell(checkout.orderFound(order._id, { state: 'open' }))
    if (totalOf(order) !== totalOf(preview)) {
      tell(checkout.orderPreviewed(order))
      return fail(systemError('PriceChanged'))
    }
    await charge(order)
  }

  const end = await settlePayment(task, services, order._id, () => tell(checkout.paymentUnsure()))
  switch (end.kind) {
    case 'bought':
      finishPurchase(task, services, end.order)
      return way.isInFour || !way.isKept ? undefined : keepPaidCard(task, services, way.cardId)
    case 'open':
      tell(checkout.orderFound(order._id, end.payment))
      return fail(refusalError(end.payment, isInFour))
    case 'over':
      tell(checkout.orderFound(null))
      return fail(systemError('OrderExpired'))
  }

  function charge(order: Booking) {
    const { secret = '' } = intentOf(order)
    if (!way.isInFour) return task.wait(payByCard(secret, way.cardId, isKept))
    const visit = async (url: string) => {
      tell(checkout.paymentPageOpened(url))
      await task.take(checkout.paymentPageLeft)
    }
    return task.wait(payInFour(secret, payerOf(selectMyUser(task.state()), purchase!.addressTo), visit))
  }
}

const totalOf = ({ attributes }: Booking) => attributes.payinTotal?.amount
