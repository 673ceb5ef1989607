/*
 * Puts one history after another to all the yes-or-no questions about an order and compares the
 * full set of those answered with yes. The questions are collected from the module by their names,
 * so a row fails for a wrong yes as well as for a missing one. Two more tests cover orders of
 * which little is known and the order of the list of steps.
 */
import { expect, test } from 'vitest'
import { TRANSITIONS } from './orderGraph.ts'
import * as process from './orderProcess.ts'

/**
 * The last name also becomes `lastTransition`, so questions about the present state and about the
 * history see the same order.
 */
const order = (...names: string[]) => {
  const transitions = names.map(name => ({ transition: `transition/${name}`, createdAt: new Date(0), by: 'system' }))
  return { attributes: { transitions, lastTransition: transitions.at(-1)?.transition } }
}

/**
 * The pattern leaves out `txLastTransition` and the constants. A new export called txIs or txHas
 * is asked at once, and each row where it holds must then name it, without the `tx`.
 */
const questions = Object.entries(process).flatMap(([name, ask]) =>
  /^tx(Is|Has)/.test(name) ? [[name.slice(2), ask as (order: object | null | undefined) => boolean] as const] : [],
)
const truths = (asked: object | null | undefined) => questions.flatMap(([name, ask]) => (ask(asked) ? [name] : []))

test.each<[history: string[], isTrue: string[]]>([
  [['enquire'], ['IsEnquired']],
  [
    ['enquire', 'negotiate-amount-after-enquiry', 'provider-accept-offer'],
    ['HasCompletedOffer', 'HasBeenNegotiatied'],
  ],
  [['initial-bid', 'request-payment-after-reserve-bid', 'expire-reserve-pending'], ['IsAuctionExpired']],
  [['initial-bid', 'outbid'], []],
  [['request-payment-sync'], []],
  [
    ['request-payment-sync', 'confirm-payment'],
    ['IsPurchased', 'HasBeenPurchased'],
  ],
  [
    ['request-payment', 'confirm-payment', 'mark-delivered', 'dispute', 'cancel-from-disputed'],
    ['IsCancelled', 'HasPassedPaymentPending', 'HasBeenPurchased', 'HasBeenDelivered'],
  ],
  [
    ['confirm-payment', 'mark-received-from-purchased'],
    ['IsReceivedDisputePhase', 'HasBeenPurchased'],
  ],
  [
    ['auto-mark-received', 'auto-complete', 'review-1-by-provider'],
    ['IsReviewedByProvider', 'IsInFirstReview', 'HasBeenReceived'],
  ],
])('an order after %j', (history, isTrue) => {
  // Sorted on both sides, since the order of the exports says nothing.
  expect(truths(order(...history)).toSorted()).toEqual(isTrue.toSorted())
})

test('what is not known of an order is answered with no', () => {
  // `constructor` is a name that plain objects inherit. The steps are looked up in a Map, which
  // knows just its own entries, so it finds no state.
  for (const unknown of [undefined, null, {}, { attributes: null }, { attributes: { lastTransition: 'constructor' } }])
    expect(truths(unknown)).toEqual([])
})

test('the list of steps keeps the order of the graph, with those that start from two states twice', () => {
  // 43 entries with 38 names: five steps start from two states.
  expect([TRANSITIONS.length, new Set(TRANSITIONS).size]).toEqual([43, 38])
  expect([TRANSITIONS[1], TRANSITIONS[8]]).toEqual(['transition/request-payment', 'transition/request-payment'])
})
