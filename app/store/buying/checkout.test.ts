import { expect, it } from 'vitest'
import { deleteToken } from '../session.ts'
import { after, applied, initialState } from '../testState.ts'
import { logOut } from '../users/currentUser.ts'
import * as checkout from './checkout.ts'
import { selectNextStep } from './checkoutSelectors.ts'

const addressTo = { street1: '1 Main Street', country: 'US' }
const rates = { rates: [{ object_id: 'ups', amount: 9 }], isDomesticShipping: true, ownShipping: false }
const preview = { _id: 'p1', attributes: { payinTotal: { amount: 5900, currency: 'USD' } } }
const choice = { listingId: 'l1', addressTo, quantity: 3 }
const chosen = after(
  checkout.fetchShippingRates(choice),
  checkout.shippingRatesLoaded('l1', rates),
  checkout.rateChosen('l1', { rateId: 'ups', rateAmount: 9 }),
  checkout.orderFound('l1', 'b1', { state: 'open' }),
  checkout.orderPreviewed('l1', preview),
)

it('a new checkout knows nothing of the one before', () => {
  expect(applied(chosen, checkout.reInitiateCheckoutScreen('l1')).checkoutScreen.l1).toStrictEqual(checkout.noCheckout)
})

it('another address drops rate and price, and moves on what was begun; another plant has a purchase of its own', () => {
  const again = applied(chosen, checkout.fetchShippingRates({ ...choice, addressTo: { street1: '2' } })).checkoutScreen
    .l1
  expect(again).toMatchObject({ rates: [], preview: null, orderId: 'b1' })
  expect(again?.rateId).toBeUndefined()
  const other = checkout.fetchShippingRates({ ...choice, listingId: 'l2' })
  expect(applied(chosen, other).checkoutScreen).toMatchObject({ l1: chosen.checkoutScreen.l1, l2: { orderId: null } })
  // Who buys the same once more does not pay the order that is paid.
  const more = applied(chosen, checkout.orderPaid('l1', 'b1'), checkout.fetchShippingRates(choice))
  expect(more.checkoutScreen.l1?.orderId).toBeNull()
})

it('nothing can be paid without a price for the present choice', () => {
  expect(selectNextStep(initialState, 'l1')).toBeUndefined()
  expect(selectNextStep(chosen, 'l1')).toMatchObject({ kind: 'pay', total: { amount: 5900 } })
  expect(selectNextStep(applied(chosen, checkout.previewOrder('l1')), 'l1')).toEqual({ kind: 'wait' })
  expect(selectNextStep(applied(chosen, checkout.rateChosen('l1', { rateId: 'usps' })), 'l1')).toEqual({ kind: 'wait' })
  expect(selectNextStep(applied(chosen, checkout.previewFailed('l1', { status: 500 })), 'l1')).toEqual({
    kind: 'tryAgain',
  })
  expect(selectNextStep(applied(chosen, checkout.paymentUnsure('l1')), 'l1')).toEqual({ kind: 'ask' })
})

it('what was chosen outlives a lost session, and no log-out by hand', () => {
  const paying = applied(chosen, checkout.payOrder('l1', { cardId: 'pm' }), logOut(true))
  expect(applied(paying, deleteToken(true)).checkoutScreen.l1).toMatchObject({
    listingId: 'l1',
    addressTo,
    rateId: 'ups',
    orderId: 'b1',
    preview: null,
    isPaying: false,
  })
  expect(applied(paying, deleteToken()).checkoutScreen).toEqual({})
})
