import { queryAcceptOffer } from '../../api/buying/offers.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { showAlert } from '../../device/alert'
import { isFinalRefusal } from '../../domain/errors.ts'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { isAgreed, isRefusedFor } from '../../domain/orders/purchase.ts'
import { plantsPriceIn } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
import { label, t } from '../../i18n/t.ts'
import { fromHere, isOpen, navigate, openOver } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import { type acceptOffer, offerAcceptanceFailed, offerAccepted, selectOrderPage } from '../../store/orders/orders.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { doOnce } from '../doOnce.ts'
import type { Services } from '../watcher.ts'
import { purchaseError, systemError } from './purchaseError.ts'

/** Agrees to the price that the person has before them, and to no other that was named meanwhile. */
export async function endOffer(
  task: Task,
  { client, tokenStore }: Services,
  { bookingId, price }: ActionOf<typeof acceptOffer>,
) {
  const openOrder = fromHere(() => navigate('Booking', { screen: 'Booking', params: { bookingId } }))
  const fail = (error: StoredError) => {
    task.put(offerAcceptanceFailed(bookingId, error))
    // The chat says so itself.
    if (isOpen('Messenger', { txId: bookingId })) return
    showAlert({
      title: t('screen:listing:AcceptOffer'),
      message: label(error.message),
      buttons: [{ text: t('screen:form:Ok') }],
    })
  }
  // It also renews the session, which our own backend only gets to see.
  const look = () => task.run(readOrder(client, bookingId))

  const found = await look()
  if (!found.ok) return fail(purchaseError(task, found, 'OfferNotAccepted'))
  const order = found.transformed.bookings[bookingId]!
  // Once it is accepted, as by a try that got no answer, there is nothing left to look at first.
  if (!price || (!isAgreed(order) && getStandingOffer(order)?.price?.amount !== price.amount))
    return fail(systemError('OfferChanged'))

  const token = await task.wait(tokenStore.getToken())
  const between = betweenSides(order, selectCurrentUserId(task.state()))
  const ended = await doOnce(
    found.transformed,
    ({ bookings }) => isAgreed(bookings[bookingId]!),
    () => task.run(queryAcceptOffer(between, token)),
    look,
  )
  if (!ended.ok) {
    const error = purchaseError(task, ended, 'OfferNotAccepted')
    // What buyers read then, that somebody else was quicker, says nothing to whoever has sold the last one.
    const isSoldOut = between.role === 'provider' && isRefusedFor('transaction-insufficient-stock')(error)
    return fail(isSoldOut ? systemError('NoneLeft') : error)
  }
  task.put(offerAccepted(bookingId))
  if (!tellOtherPrice(task, ended.transformed.bookings[bookingId], price)) openOrder()
}

/**
 * An acceptance that got no answer may have been heard all the same. Whoever does not press again hears of another price
 * as soon as the order can be read.
 */
export async function hearOfUnanswered(
  task: Task,
  { client }: Services,
  { bookingId, price }: ActionOf<typeof acceptOffer>,
) {
  const page = () => selectOrderPage(bookingId)(task.state())
  await task.waitForState(() => !page().isLoadingOffer)
  if (page().errorOnOffer?.status !== 0) return
  const pause = backoffOf(task)
  for (;;) {
    await pause()
    const found = await task.run(readOrder(client, bookingId))
    if (found.ok) return void tellOtherPrice(task, found.transformed.bookings[bookingId], price)
    if (isFinalRefusal(found.status)) return
  }
}

/**
 * An acceptance names no price: the other side may have changed it while this one was on its way. Sellers can't take it
 * back, so the two have to talk about it.
 */
function tellOtherPrice(task: Task, order: Booking | undefined, expected?: Money) {
  const agreed = order && isAgreed(order) && plantsPriceIn(order)
  if (!agreed || agreed.amount === expected?.amount) return false
  const txId = order._id
  const isSeller = order.providerId === selectCurrentUserId(task.state())
  const key = isSeller ? 'SoldAtOtherPrice' : 'BoughtAtOtherPrice'
  const writeToThem = () => openOver('Messenger', { txId })
  showAlert({
    title: t('screen:checkout:OtherPriceAccepted', { amount: formatMoney(agreed), price: formatMoney(expected) }),
    message: t(`screen:checkout:${key}`),
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      ...(isOpen('Messenger', { txId }) ? [] : [{ text: t('screen:listing:SendMessage'), onPress: writeToThem }]),
    ],
  })
  return true
}

const betweenSides = ({ listingId = '', providerId = '', customerId = '' }: Booking, myId: string) =>
  myId === providerId
    ? { listingId, myId, partnerId: customerId, role: 'provider' as const }
    : { listingId, myId, partnerId: providerId, role: 'customer' as const }
