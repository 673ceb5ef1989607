import { describe, expect, it } from 'vitest'
import * as checkout from './checkout.ts'
import { after, applied, initialState } from './testState.ts'

const error = { type: 'card', message: 'Declined' }
const intent = { stripePaymentIntentId: 'pi', stripePaymentIntentClientSecret: 'secret' }
const refused = after(
  checkout.payBooking({ bookingId: 'b1' }),
  checkout.paymentFailed(error, { bookingId: 'b1', paymentIntentClientSecret: intent, isKlarnaPayment: true }),
)
const nothingHeld = { initialBookingId: null, paymentIntentClientSecret: null, isKlarnaPayment: false }

describe('a refused payment', () => {
  it('is held for the next try', () => {
    expect(refused.checkoutScreen).toMatchObject({
      error,
      initialBookingId: 'b1',
      paymentIntentClientSecret: intent,
      isKlarnaPayment: true,
    })
  })

  it.each([
    ['the next try succeeds', checkout.bookingPaid()],
    ['the next try fails before anything was charged', checkout.paymentFailed(error)],
  ])('is let go when %s', (_, action) => {
    expect(applied(refused, action).checkoutScreen).toMatchObject(nothingHeld)
  })
})

it('a new checkout knows nothing of the one before', () => {
  const chosen = applied(refused, checkout.bookingDetailsSaved({ quantity: 2 }, { shippingRateId: 'ups' }))
  expect(chosen.checkoutScreen.orderParams).toEqual({ quantity: 2 })
  expect(applied(chosen, checkout.reInitiateCheckoutScreen()).checkoutScreen).toStrictEqual(initialState.checkoutScreen)
})

it('asking for rates drops those for another address, and the answer names the order that is being paid', () => {
  const found = {
    rates: [{ object_id: 'ups', amount: 9 }],
    isDomesticShipping: true,
    ownShipping: true,
    quantity: 3,
    listingId: 'l1',
    isAuction: false,
    isOffer: true,
    bookingId: 'b7',
  }
  const loaded = after(checkout.shippingRatesLoaded(found))
  expect(loaded.checkoutScreen).toMatchObject({ quantity: 3, isOffer: true, initialBookingId: 'b7', bookingId: null })
  const asked = applied(loaded, checkout.fetchShippingRates('l1', { zip: '1' })).checkoutScreen
  expect(asked).toMatchObject({ rates: [], ownShipping: false, quantity: 1 })
})
