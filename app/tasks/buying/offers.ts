/*
 * Connects two store actions to their tasks: placing an offer is keyed by listing and recipient,
 * accepting one by its order. Accepting starts two tasks side by side. One carries it out, the
 * other waits for its result and, if no answer came, reads the order until it can compare prices.
 */
import { offerFailed, placeOffer } from '../../store/buying/offers.ts'
import { acceptOffer, offerAcceptanceFailed } from '../../store/orders/orders.ts'
import type { AppWatcher } from '../watcher.ts'
import { endOffer, hearOfUnanswered } from './endOffer.ts'
import { placeOffer as place } from './placeOffer.ts'
import { systemError } from './purchaseError.ts'

export const offersWatcher: AppWatcher = ({ once, latest }, services) => {
  once(
    placeOffer,
    (task, request) => place(task, services, request),
    (_, request) => offerFailed(systemError('OfferNotSent'), request),
    ({ payload }) => payload.listingId + payload.recipientId,
  )
  once(
    acceptOffer,
    (task, request) => endOffer(task, services, request),
    (_, { bookingId }) => offerAcceptanceFailed(bookingId, systemError('OfferNotAccepted')),
    ({ bookingId }) => bookingId,
  )
  latest(
    acceptOffer,
    (task, request) => hearOfUnanswered(task, services, request),
    undefined,
    ({ bookingId }) => bookingId,
  )
}
