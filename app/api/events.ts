/*
 * Reports what happens to orders, messages and listings to the events service, as form-encoded
 * POST requests. The send functions put the fields together and hand them to report, which turns a
 * refusal, a timeout or a network failure into a warning. Their promise gives the response or
 * undefined, so callers need no catch of their own.
 */
import { REQUEST_TIMEOUT, within } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { queryText } from './queryText.ts'

export {
  TRANSITION_ENQUIRE as enquireAction,
  TRANSITION_REQUEST_PAYMENT as requestAction,
} from '../domain/orders/orderProcess.ts'

/**
 * Two subjects and two sides make four names, such as 'bookingOpenedByProviderEventType'.
 */
type OpenedEvent = `${'message' | 'booking'}OpenedBy${'Customer' | 'Provider'}EventType`
type ListingEvent =
  | 'newListingEventType'
  | 'updatePriceListingEventType'
  | 'restockListingEventType'
  | 'startLiveEventType'

/** Tells the events service. Nobody depends on it: a report that fails is lost, and says nothing of its content. */
async function report(fields: { readonly eventType: string } & Readonly<Record<string, string | number>>) {
  // Building the address and the body happens inside the try as well, so that an error thrown
  // there also ends as a warning.
  try {
    const response = await within(
      REQUEST_TIMEOUT,
      fetch(`${settings.eventsServiceBaseUrl}/api/events`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        credentials: 'omit',
        body: queryText(fields),
      }),
    )
    // fetch resolves for a status such as 500 too, so a refusal has to be told from a success
    // here; it does not reach the catch.
    if (response.ok) return response
    console.warn(`The events service answered ${response.status} to ${fields.eventType}`)
  } catch {
    // The error itself is left out, as its message may hold the address.
    console.warn(`The events service was not told of ${fields.eventType}`)
  }
}

/** For orders, by the name of the step that they took. */
export const sendEventByAction = (transactionId: string, eventType: `transition/${string}`) =>
  report({ transactionId, eventType })

export const sendNewMessageEvent = (transactionId: string, messageSender: string, messageContent: string) =>
  report({ transactionId, eventType: 'NEW_MESSAGE', messageSender, messageContent })

export const sendMessageOpenedEvent = (eventType: OpenedEvent, transactionId: string) =>
  report({ transactionId, eventType })

export const sendListingEvent = (
  listingId: string,
  eventType: ListingEvent,
  extra: { readonly userId?: string; readonly oldPriceAmount?: number } = {},
) => report({ listingId, eventType, ...extra })

export const sendLikeEvent = (listingId: string, name: string) =>
  report({ listingId, eventType: 'wishlistUpdateEventType', name })
