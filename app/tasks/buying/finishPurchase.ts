import { createShippingTransaction } from '../../api/backendOperations.ts'
import { requestAction, sendEventByAction } from '../../api/events.ts'
import { showAlert } from '../../device/alert'
import { logPurchase } from '../../device/monitoring/analytics'
import { convertMoneyToNumber } from '../../domain/money.ts'
import { isOfCheckout, isOfShow } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { closePurchases, goBackTo, goBackToRoom, isOpen, navigate } from '../../navigation/service.ts'
import { orderPaid, purchaseTold } from '../../store/buying/checkout.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

/** The order is paid and knows it: from here on nothing casts doubt on the purchase. */
export function finishPurchase(task: Task, services: Services, order: Booking) {
  const { _id: bookingId } = order
  // Another task may have told it: a checkout that was opened since is about one more of the plant.
  const isTold = task.state().toldPurchases[bookingId] === true
  const purchases = purchasesOf(task, order).filter(
    ([, { orderId, isPaying }]) => !isTold || isPaying || orderId === bookingId,
  )
  for (const [purchaseId] of purchases) task.put(orderPaid(purchaseId, bookingId))
  if (isTold && !purchases.some(([, { isPaying }]) => isPaying)) return
  passOn(task, services, order)

  if (purchases.some(([purchaseId]) => isOpen('CheckoutPaymentStep', { purchaseId }))) {
    const paid = purchases.map(([purchaseId]) => purchaseId)
    const isLeft = goBackTo(({ purchaseId }) => typeof purchaseId === 'string' && !paid.includes(purchaseId))
    // Over what else they have open, such as a form or a chat in which they write, lies no more than the order.
    closePurchases(paid, order.listingId)
    // Whoever has paid what they won in a show goes on watching, and is told there.
    if (isLeft || !goBackToRoom(order.liveId)) {
      if (!isLeft) navigate('MyBookings')
      return openOrder(bookingId)
    }
  }
  showAlert({
    title: t('screen:checkout:PaidTitle'),
    message: t('screen:checkout:PaidMeanwhile', { title: order.listingTitle ?? '' }),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      { text: t('screen:checkout:SeeOrder'), onPress: () => openOrder(bookingId, false) },
    ],
  })
}

/** What others have to do or know about it, once. */
export function passOn(task: Task, { tokenStore }: Services, order: Booking) {
  const { _id: transactionId, attributes, liveId } = order
  if (task.state().toldPurchases[transactionId]) return
  task.put(purchaseTold(transactionId))
  // Whoever brings the plant needs no label; the host of a show has them made together.
  if (!attributes.protectedData?.ownShipping && !liveId)
    task.spawn(async () => createShippingTransaction({ transactionId }, await tokenStore.getToken()))
  task.spawn(() => sendEventByAction(transactionId, requestAction))
  report(task, order)
}

/** Whoever is just paying it tells how that ends. */
export const isBeingPaid = (task: Task, order: Booking) =>
  purchasesOf(task, order).some(([, { isPaying }]) => isPaying) ||
  (isOfShow(order) && task.state().liveScreen.purchases[order.liveId ?? '']?.isPaying === true)

/** The checkouts, also those out of sight, in which one would pay for the same. */
export const purchasesOf = (task: Task, order: Booking) =>
  Object.entries(task.state().checkoutScreen).filter(
    ([id, { orderId }]) => orderId === order._id || (id === order.listingId && isOfCheckout(order)),
  )

/** Its page congratulates whoever has not been told yet. */
const openOrder = (bookingId: string, hasJustBooked = true) =>
  navigate('Booking', { screen: 'Booking', params: { bookingId, hasJustBooked } })

function report(task: Task, { _id: transactionId, attributes, listingId = '', providerId = '' }: Booking) {
  const listing = task.state().entities.listings[listingId]
  const { payinTotal, payoutTotal } = attributes
  if (!listing || !payinTotal) return
  const params = {
    listingId,
    transactionId,
    ...(payoutTotal && { payOutAmount: convertMoneyToNumber(payoutTotal) }),
  }
  const purchase = { amount: convertMoneyToNumber(payinTotal), currency: payinTotal.currency, params }
  logPurchase(purchase, { ...attributes, providerId }, listing)
}
