/*
 * Follows orders from their history to what people see and can do: the state in a list, the
 * timeline, the possible actions, the parcel, and the merging of two copies of one order. `after`
 * builds an order from step names and sets its last step at time 0, so the `now` passed to a
 * function is also the time since that step. Tables run the same history for buyer and seller,
 * because most differences lie between the two.
 */
import { expect, test } from 'vitest'
import type { OrderData, OrderMetadata } from '../records/orderData.ts'
import type { Booking } from '../records/records.ts'
import { mergeOrders } from './mergeOrders.ts'
import { getOrderActions, getParcel, isToBeSent } from './orderActions.ts'
import type { TxRole } from './orderProcess.ts'
import { getCurrentBookingStateProps, getItemTitles } from './orderState.ts'
import { getTimeline } from './orderTimeline.ts'

const minute = 60_000
const hour = 60 * minute

/** An order whose last step was taken at the time 0. */
function after(steps: readonly string[], more: { metadata?: OrderMetadata; protectedData?: OrderData } = {}): Booking {
  // A step reads "name" or "name by actor"; without an actor the customer took it. That matters
  // for the timeline, which words a step differently for whoever took it.
  const transitions = steps.map(step => {
    const [name, by = 'customer'] = step.split(' by ')
    return { transition: `transition/${name}`, by, createdAt: new Date(0) }
  })
  const lastTransition = transitions.at(-1)?.transition
  // `more` is spread first, so it can add metadata or protected data but not replace the history.
  return { _id: 'o', attributes: { ...more, transitions, lastTransition, lastTransitionedAt: new Date(0) } }
}
const bought = ['request-payment', 'confirm-payment']

// An empty seller column means the same label as for the buyer. The last two columns name the side
// with `needAction` and the side with `canLetAReview`; empty stands for neither.
test.each<[step: string, buyer: string, seller?: string, waitsFor?: string, mayReview?: string]>([
  ['enquire', 'stateEnquiry'],
  ['request-payment', 'statePendingPayment'],
  ['request-payment-after-reserve-bid', 'statePendingAuction', '', 'both'],
  ['accept-reserve-bid', 'statePendingAuction', '', 'both'],
  ['expire-reserve-pending', 'stateExpirePendingAuction'],
  ['confirm-payment', 'statePurchased', '', 'seller'],
  ['negotiate-amount', 'stateNegotiation'],
  ['customer-accept-offer', 'stateCompletedOffer'],
  ['mark-delivered', 'stateDeliveredCustomer', 'stateDeliveredProvider'],
  ['mark-received', 'stateReceivedBeforeDispute'],
  ['auto-mark-received', 'stateReceived'],
  ['dispute', 'stateDisputed'],
  ['cancel', 'stateCanceled'],
  ['auto-complete', 'stateReceivedComplete', '', '', 'both'],
  ['review-1-by-customer', 'stateReviewGiven', 'stateReviewNeeded', '', 'seller'],
  ['review-1-by-provider', 'stateReviewNeeded', 'stateReviewGiven', '', 'buyer'],
  ['review-2-by-customer', 'stateReviewed'],
])('after "%s" an order reads "%s"', (step, buyer, seller = '', waitsFor = '', mayReview = '') => {
  // One hour after the step an offer is still fresh, so the negotiation row gets its normal label.
  // The `!` holds because each step in the table leads to a state that has a label.
  const [toBuyer, toSeller] = (['customer', 'provider'] as const).map(role =>
    getCurrentBookingStateProps(after([step]), role, hour)!,
  )
  // Folds the flags of both sides into one word. A flag that is false and one that is absent count
  // the same.
  const who = (flag: 'needAction' | 'canLetAReview') =>
    toBuyer![flag] ? (toSeller![flag] ? 'both' : 'buyer') : toSeller![flag] ? 'seller' : ''
  expect([toBuyer!.label, toSeller!.label]).toEqual([buyer, seller || buyer].map(name => `screen:booking:${name}`))
  expect([who('needAction'), who('canLetAReview')]).toEqual([waitsFor, mayReview])
})

test('an offer is news for three days; an order that is no longer to be paid, or just being, has no state', () => {
  const state = (step: string, now: number) => getCurrentBookingStateProps(after([step]), 'customer', now)
  // The limit is 72 hours after the last step, so 71 is still news and 73 is not.
  expect([71, 73].map(hours => state('provider-update-offer', hours * hour))).toMatchObject([
    { label: 'screen:booking:stateNegotiation', isBold: true },
    { label: 'screen:booking:stateNegotiationExpired', isBold: false },
  ])
  // The two are undefined for different reasons: payment-expired is a state without props, while
  // `request-payment-sync` leads to no state at all.
  expect([state('expire-payment', 0), state('request-payment-sync', 0)]).toEqual([undefined, undefined])
  // The second listing has no name and must not leave a stray comma.
  expect(getItemTitles('Hoya', [{ name: 'Alocasia' }, {}])).toBe('Hoya, Alocasia')
})

test('each side reads the history in its own words, without the steps that tell it nothing', () => {
  // `toString` is inherited by plain objects. It must not be taken for a step with a text, which
  // is why the lookup asks for own keys. The enquiry and the payment request have no text either.
  const order = {
    ...after(['enquire', 'request-payment-after-enquiry', 'confirm-payment', 'mark-delivered by provider', 'toString']),
    customerPresentationMessage: 'Hello',
  }
  // The 15 characters cut off are the prefix `screen:booking:`.
  const read = (role: TxRole) => getTimeline(order, role).map(({ text, message }) => [text.slice(15), message])
  expect(read('customer')).toEqual([
    ['ownTransitionRequest', 'Hello'],
    ['transitionDelivered', undefined],
  ])
  expect(read('provider')).toEqual([
    ['transitionRequest', 'Hello'],
    ['ownTransitionDelivered', undefined],
  ])
  // The agreement shows while it is the last event that has a text. Once the confirmed payment
  // follows, it is at place 0 of 2 and is dropped. The place is counted among events with a text,
  // so `request-payment` alone would not remove it.
  const agreed = ['negotiate-amount', 'provider-accept-offer']
  const told = (steps: string[]) => getTimeline(after(steps), 'customer').map(({ text }) => text.slice(15))
  expect(told(agreed)).toEqual(['paymentAfterBidRequest'])
  expect(told([...agreed, 'request-payment', 'confirm-payment'])).toEqual(['ownTransitionRequest'])
  // This text is chosen by role, not by who took the step; with `system` as the actor each side
  // still gets its own wording.
  const [missed] = getTimeline(after(['request-payment-after-reserve-bid by system']), 'provider')
  expect(missed?.text).toBe('screen:booking:sellerReserveRequest')
})

// The columns are the actions of the buyer and the seller, joined by spaces in the expected order,
// and the time since the last step, 0 if left out. Pairs of rows mark the limits: 119 hours still
// allow a bid under its reserve to be accepted and 120 do not; 71 hours still allow a dispute and
// 72 do not. A won order can be paid even after 900 hours, also when its payment was begun,
// whereas a plain checkout is gone after 16 minutes.
test.each<[what: string, steps: string[], buyer: string, seller: string, now?: number]>([
  ['begun in the checkout', ['request-payment'], 'pay', ''],
  ['begun in the checkout, for too long', ['request-payment'], '', '', 16 * minute],
  ['to be paid in four parts', ['request-payment-sync'], 'pay', ''],
  ['won', ['initial-bid', 'request-payment-after-bid'], 'pay', '', 900 * hour],
  ['won, its payment begun', ['request-payment-after-bid', 'request-payment'], 'pay', '', 900 * hour],
  ['under its reserve', ['request-payment-after-reserve-bid'], '', 'acceptBid makeOffer', 119 * hour],
  ['under its reserve, for too long', ['request-payment-after-reserve-bid'], '', '', 120 * hour],
  ['agreed on', ['negotiate-amount', 'provider-accept-offer'], 'pay', ''],
  ['negotiated', ['negotiate-amount'], '', ''],
  ['paid', bought, 'receive', 'ship', 900 * hour],
  ['on its way', [...bought, 'mark-delivered'], 'receive dispute', ''],
  ['there', [...bought, 'mark-received-from-purchased'], 'dispute', '', 71 * hour],
  ['there for good', [...bought, 'mark-received-from-purchased'], '', '', 72 * hour],
  ['disputed', [...bought, 'mark-delivered', 'dispute'], '', ''],
  ['called off', [...bought, 'cancel'], '', ''],
])('what can be done about an order that is %s', (_, steps, buyer, seller, now = 0) => {
  const can = (role: TxRole) => getOrderActions(after(steps), role, now).join(' ')
  expect([can('customer'), can('provider')]).toEqual([buyer, seller])
})

test('a parcel has papers on the web only, and is sent from the payment until it is there', () => {
  const papers = (label_url: string, tracking_url_provider: string) =>
    getParcel(after(bought, { metadata: { shippingTransaction: { label_url, tracking_url_provider } } }))
  // The space before the second address is trimmed, and both http and https are accepted.
  expect(papers('https://ups.test/1', ' http://ups.test/2')).toEqual({
    label: 'https://ups.test/1',
    tracking: 'http://ups.test/2',
  })
  // Another scheme, or an address without one, gives undefined rather than a link.
  expect(papers('javascript:alert(1)', 'ups.test')).toEqual({ label: undefined, tracking: undefined })
  const sent = [['request-payment'], bought, [...bought, 'mark-delivered'], [...bought, 'cancel']].map(steps =>
    isToBeSent(after(steps)),
  )
  // In order: unpaid, paid, on its way, canceled, received. Being marked as delivered does not end
  // the sending; the order counts until it is received.
  expect([...sent, isToBeSent(after([...bought, 'auto-mark-received']))]).toEqual([false, true, true, false, false])
})

test('an answer that was overtaken takes back neither a step nor that the order was opened', () => {
  const unseen = { hasNotBeenOpenedByProvider: true }
  // Paid and shipped both carry the time 0 for their last step, so that time cannot tell which of
  // them is further on.
  const paid = after(bought, { metadata: unseen })
  const opened = after(bought, { metadata: { hasNotBeenOpenedByProvider: false } })
  const shipped = after([...bought, 'mark-delivered'], { metadata: unseen })
  const merged = (now: Booking, next: Booking) => mergeOrders({ o: now }, { o: next }).o
  // The answer that comes in is one step behind. The steps and metadata stay, its new title is
  // taken over, and the review id that it lacks is not lost.
  expect(merged({ ...shipped, customerReviewId: 'r' }, { ...paid, listingTitle: 'Hoya' })).toEqual({
    ...shipped,
    customerReviewId: 'r',
    listingTitle: 'Hoya',
  })
  // `toBe` asks for the very same object: when nothing is gained, no copy may be made.
  expect(merged(opened, paid)).toBe(opened)
  // A further step is news again, so here the unseen mark does replace the opened one.
  expect(merged(opened, shipped)?.attributes.metadata).toEqual(unseen)
})

test('what was read stays read until somebody writes again', () => {
  // Both copies have the same steps; they differ in the time of the last message and in the read
  // mark.
  const talk = (minutes: number, messageNotRodeByCustomer: boolean): Booking => ({
    ...after(bought, { metadata: { messageNotRodeByCustomer } }),
    lastMessageAt: new Date(minutes * minute),
  })
  const merged = (now: Booking, next: Booking) => mergeOrders({ o: now }, { o: next }).o
  const read = talk(1, false)
  // With the same last message the read copy wins, and it is the same object that comes back.
  expect(merged(read, talk(1, true))).toBe(read)
  // A message from minute 2 is newer than what was read at minute 1, so unread holds again. The
  // next line swaps the two: an older copy that says read does not silence the newer message.
  expect(merged(read, talk(2, true))).toEqual(talk(2, true))
  expect(merged(talk(2, true), read)).toEqual(talk(2, true))
})
