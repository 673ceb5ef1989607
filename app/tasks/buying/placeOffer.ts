/*
 * Puts an offer or counter-offer into the negotiation between two people, then its message, and
 * leads on to the chat. The negotiation is looked up first, and the same look serves doOnce and
 * sendOnce. Each early return puts offerFailed with the offer, and a further try runs through the
 * same steps. The screen is asked about again at the end, because the form may have been left
 * meanwhile.
 */
import { findNegotiation, queryMakeOffer } from '../../api/buying/offers.ts'
import { showAlert } from '../../device/alert'
import { isOfferMade, whyNoOffer } from '../../domain/buying/offers.ts'
import { convertMoneyToNumber, formatMoney } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, isOpen, navigate } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import { offerFailed, offerPlaced, type placeOffer as request } from '../../store/buying/offers.ts'
import { fetchLineItems } from '../../store/buying/pricePreview.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { fetchMyMessages } from '../../store/messages/inbox.ts'
import type { Task } from '../../store/runner.ts'
import { doOnce } from '../doOnce.ts'
import { sendOnce } from '../messages/sendOnce.ts'
import type { Services } from '../watcher.ts'
import { isRateAsShown } from './isRateAsShown.ts'
import { purchaseError, systemError } from './purchaseError.ts'

/** Two people have one negotiation about a plant: a try after a failure goes on where that one ended. */
export async function placeOffer(task: Task, services: Services, offer: ActionOf<typeof request>) {
  const { client, tokenStore } = services
  const { offerAmount: price, message, isInitiated, isInitiatedForAuction, ...parties } = offer.payload
  const { listingId, senderId: myId, recipientId: partnerId, transitionRole: role } = parties
  const between = { listingId, myId, partnerId, role }
  // Only the customer's side has a shipping rate to check. Where the form is still open its price
  // is asked for anew, in whole units: 4000 becomes 40.
  if (role === 'customer' && !(await isRateAsShown(task, services, listingId))) {
    if (isOpen(...offer.form)) task.put(fetchLineItems(listingId, convertMoneyToNumber(price)))
    return task.put(offerFailed({ ...systemError('ShippingChanged'), status: 409 }, offer))
  }
  const named = { by: role, price, rate: selectSavedRate(task.state(), listingId) }
  // An offer that an auction initiated is no counter-offer, though isInitiated is set.
  const isCounter = isInitiated && !isInitiatedForAuction
  // The 409 only picks the fallback: a known code such as offer-expired still gives OfferExpired,
  // and status 0 gives NoAnswer.
  const fail = (answer: { status: number; body?: unknown }) =>
    // Another device may have taken the order further than offers go.
    task.put(offerFailed(purchaseError(task, answer, answer.status === 409 ? 'OrderMovedOn' : 'OfferNotSent'), offer))
  // It also renews the session, which our own backend only gets to see.
  const look = () => task.run(findNegotiation(client, between))

  const found = await look()
  if (!found.ok) return fail(found)
  const refusal = whyNoOffer(found.transformed.order, named, isCounter)
  if (refusal) return task.put(offerFailed({ ...systemError(refusal), status: 409 }, offer))
  // Taken after the look, which may have renewed the session; a token read earlier could be the
  // old one.
  const token = await task.wait(tokenStore.getToken())
  const made = await doOnce(
    found.transformed,
    ({ order }) => isOfferMade(order, named),
    () => task.run(queryMakeOffer(between, { price, isInitiated, isInitiatedForAuction }, token)),
    look,
  )
  if (!made.ok) return fail(made)
  // Before a first offer the negotiation may have no order; from here on the message and the chat
  // need its id.
  const orderId = made.transformed.order!._id

  if (message) {
    const sent = await sendOnce(task, client, { orderId, text: message }, found.transformed, look)
    // The offer stands although this reports a failure. The second spread replaces type and
    // message, so MessageNotSent wins over the reason found, while the other fields of the error
    // stay.
    if (!sent.ok)
      return task.put(offerFailed({ ...purchaseError(task, sent), ...systemError('MessageNotSent') }, offer))
  }
  task.put(offerPlaced(offer))
  task.put(fetchMyMessages(role, { isNewSearch: true }))
  const openChat = () => navigate('Messenger', { txId: orderId, listingId, recipientId: partnerId, asUserType: role })
  // Three cases: an open form is closed, a chat already open on this order is left alone, and
  // anywhere else an alert tells of the offer.
  if (isOpen(...offer.form)) {
    goBackNavigation()
    // A counter-offer comes from the chat, and is back there.
    if (!isCounter) openChat()
  } else if (!isOpen('Messenger', { txId: orderId })) {
    showAlert({
      title: t('screen:listing:MakeYourOffer'),
      message: t('screen:listing:OfferStands', { amount: formatMoney(price) }),
      buttons: [
        { text: t('screen:form:Close'), style: 'cancel' },
        { text: t('screen:messages:OfferSummary'), onPress: openChat },
      ],
    })
    // Its page leads to the chat from now on. Another offer need not wait for that.
    task.put(fetchListing(listingId, false, true))
  }
}
