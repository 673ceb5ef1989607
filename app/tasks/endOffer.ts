/*
 * Accepts the offer that stands between two people and opens its order, or puts the failure into
 * the store and shows it in an alert. The negotiation is looked up first, since the price on the
 * screen has to be compared with the one that stands now. `doOnce` then asks for the acceptance,
 * unless that look shows it done, and looks again where the answer fails.
 */
import { findNegotiation, type Negotiation, queryAcceptOffer } from '../api/offers.ts'
import { showAlert } from '../device/alert'
import { getStandingOffer } from '../domain/offers.ts'
import { label, t } from '../i18n/t.ts'
import { fromHere, navigate } from '../navigation/service.ts'
import type { ActionOf } from '../store/actions.ts'
import { type acceptOffer, offerAcceptanceFailed, offerAccepted } from '../store/offers.ts'
import { selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'
import { doOnce } from './doOnce.ts'
import { purchaseError, systemError } from './purchaseError.ts'
import type { Services } from './watcher.ts'

/** Agrees to the price that the person has before them, and to no other that was named meanwhile. */
export async function endOffer(
  task: Task,
  { client, tokenStore }: Services,
  { payload }: ActionOf<typeof acceptOffer>,
) {
  const { listingId, recipientId: partnerId, transitionRole: role } = payload
  const state = task.state()
  const between: Negotiation = { listingId, partnerId, role, myId: selectCurrentUserId(state) }
  const openOrder = fromHere((bookingId: string) => navigate('Booking', { screen: 'Booking', params: { bookingId } }))
  const fail = (error: StoredError) => {
    task.put(offerAcceptanceFailed(error))
    showAlert({
      title: t('screen:listing:AcceptOffer'),
      message: label(error.message),
      buttons: [{ text: t('screen:form:Ok') }],
    })
  }
  // It also renews the session, which our own backend only gets to see.
  const look = () => task.run(findNegotiation(client, between))

  const found = await look()
  if (!found.ok) return fail(purchaseError(task, found, 'OfferNotAccepted'))
  const { order } = found.transformed
  // Compared are the order in the store, which is what the person saw, and the one just read. If
  // 900 was shown and 800 stands now, it ends here with nothing accepted. An order that the store
  // doesn't hold has no price to compare.
  const shown = getStandingOffer(state.entities.bookings[order?._id ?? ''])
  if (shown && shown.price?.amount !== getStandingOffer(order)?.price?.amount) return fail(systemError('OfferChanged'))

  // Read after the look, as that may have renewed the session and with it the token.
  const token = await task.wait(tokenStore.getToken())
  const ended = await doOnce(
    found.transformed,
    seen => getStandingOffer(seen.order)?.isAccepted ?? false,
    () => task.run(queryAcceptOffer(between, token)),
    look,
  )
  if (!ended.ok) return fail(purchaseError(task, ended, 'OfferNotAccepted'))
  task.put(offerAccepted())
  openOrder(ended.transformed.order!._id)
}
