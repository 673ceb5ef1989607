import { expect, it } from 'vitest'
import * as checkout from './checkout.ts'
import { selectNextStep } from './checkoutSelectors.ts'
import { logOut } from './currentUser.ts'
import { deleteToken } from './signIn.ts'
import { after, applied, initialState } from './testState.ts'

const addressTo = { street1: '1 Main Street', country: 'US' }
const rates = { rates: [{ object_id: 'ups', amount: 9 }], isDomesticShipping: true, ownShipping: false }
const preview = { _id: 'p1', attributes: { payinTotal: { amount: 5900, currency: 'USD' } } }
const wish = { listingId: 'l1', addressTo, quantity: 3 }
const chosen = after(
  checkout.fetchShippingRates(wish),
  checkout.shippingRatesLoaded(rates),
  checkout.rateChosen({ rateId: 'ups', rateAmount: 9 }),
  checkout.orderFound('b1', { state: 'open' }),
  checkout.orderPreviewed(preview),
)

it('a new checkout knows nothing of the one before', () => {
  expect(applied(chosen, checkout.reInitiateCheckoutScreen()).checkoutScreen).toStrictEqual(initialState.checkoutScreen)
})

it('another address drops rate and price, and moves on what was begun; another plant begins anew', () => {
  const again = applied(chosen, checkout.fetchShippingRates({ ...wish, addressTo: { street1: '2' } })).checkoutScreen
  expect(again).toMatchObject({ rates: [], preview: null, orderId: 'b1' })
  expect(again.rateId).toBeUndefined()
  const other = checkout.fetchShippingRates({ ...wish, listingId: 'l2' })
  expect(applied(chosen, other).checkoutScreen.orderId).toBeNull()
  // Who buys the same once more does not pay the order that is paid.
  const more = applied(chosen, checkout.orderPaid(), checkout.fetchShippingRates(wish))
  expect(more.checkoutScreen.orderId).toBeNull()
})

it('nothing can be paid without a price for the present choice', () => {
  expect(selectNextStep(initialState)).toBeUndefined()
  expect(selectNextStep(chosen)).toMatchObject({ kind: 'pay', total: { amount: 5900 } })
  expect(selectNextStep(applied(chosen, checkout.previewOrder()))).toEqual({ kind: 'wait' })
  expect(selectNextStep(applied(chosen, checkout.rateChosen({ rateId: 'usps' })))).toEqual({ kind: 'wait' })
  expect(selectNextStep(applied(chosen, checkout.previewFailed({ status: 500 })))).toEqual({ kind: 'tryAgain' })
  expect(selectNextStep(applied(chosen, checkout.paymentUnsure()))).toEqual({ kind: 'ask' })
})

it('what was chosen outlives a lost session, and no log-out by hand', () => {
  const paying = applied(chosen, checkout.payOrder('l1', { cardId: 'pm' }), logOut(true))
  expect(applied(paying, deleteToken(true)).checkoutScreen).toMatchObject({
    listingId: 'l1',
    addressTo,
    rateId: 'ups',
    orderId: 'b1',
    preview: null,
    isPaying: false,
  })
  expect(applied(paying, deleteToken()).checkoutScreen).toStrictEqual(initialState.checkoutScreen)
})
