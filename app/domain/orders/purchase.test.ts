import { expect, test } from 'vitest'
import type { Payment } from './payment.ts'
import { getAgreedRate, getNextStep, heldUnits, isOfCheckout, isOfShow } from './purchase.ts'

const total = { amount: 6750, currency: 'USD' }
const order = (last: string, more = {}) => ({
  attributes: {
    lastTransition: `transition/${last}`,
    payinTotal: total,
    protectedData: {
      shippingRateId: 'usps',
      stripePaymentIntents: { default: { stripePaymentIntentId: 'pi', stripePaymentIntentClientSecret: 'secret' } },
      ...more,
    },
  },
})
const preview = order('request-payment')
const begun = order('request-payment')
const paid: Payment = { state: 'paid' }
const open: Payment = { state: 'open' }
const refused = (code: string) => ({ apiErrors: [{ code }] })

test.each<[string, Parameters<typeof getNextStep>[0], object]>([
  ['a price that is on its way', {}, { kind: 'wait' }],
  ['a price', { preview }, { kind: 'pay', total, isHeld: false }],
  ['a payment that was begun for just this', { order: begun, payment: open, preview }, { kind: 'pay', isHeld: true }],
  [
    'a payment that was begun for another rate',
    { order: order('request-payment', { shippingRateId: 'ups' }), payment: open, preview },
    { kind: 'pay', isHeld: false },
  ],
  [
    'a payment that another took the place of',
    { order: begun, payment: { state: 'canceled' }, preview },
    { isHeld: false },
  ],
  ['a payment nobody knows of', { order: begun, preview }, { kind: 'ask' }],
  ['four payments that are being looked at', { order: order('request-payment-sync'), preview }, { kind: 'ask' }],
  ['money that was taken', { order: begun, payment: paid, preview }, { kind: 'confirm' }],
  ['money that was taken too late', { order: order('expire-payment'), payment: paid, preview }, { kind: 'beginAnew' }],
  ['an order that another device has paid', { order: order('confirm-payment'), preview }, { kind: 'bought' }],
  ['an offer that nobody has accepted', { order: order('negotiate-amount') }, { kind: 'wait' }],
  ['a won auction', { order: order('request-payment-after-bid'), preview }, { kind: 'pay', isHeld: false }],
  ['a rate that no longer holds', { refusal: refused('shipping-rate-changed') }, { kind: 'chooseRate' }],
  ['a plant that is gone', { refusal: refused('transaction-insufficient-stock') }, { kind: 'seePlant' }],
  ['a price that did not come', { refusal: {} }, { kind: 'tryAgain' }],
])('what comes next after %s', (_, facts, next) => {
  expect(getNextStep(facts)).toMatchObject(next)
})

const after = (steps: readonly string[], protectedData = {}) => ({
  _id: 'b1',
  attributes: { transitions: steps.map(step => ({ transition: `transition/${step}`, by: 'customer' })), protectedData },
})
const rate = { shippingRateId: 'usps', shippingFlatRate: '12.50' }

const won = ['initial-bid', 'request-payment-after-bid', 'request-payment']

test('a bid or an offer brings its rate along; what the checkout began chooses again', () => {
  expect(getAgreedRate(after(won, rate))).toEqual({ rateId: 'usps', amount: '12.50' })
  expect(getAgreedRate(after(won, { ownShipping: true }))).toEqual({ rateId: null })
  expect(getAgreedRate(after(won))).toBeUndefined()
  expect(getAgreedRate(after(['request-payment'], rate))).toBeUndefined()
})

test('an order is paid where it was made', () => {
  const now = new Date(1_000_000)
  const roads = ([first = '', ...more]: string[], liveId?: string) => {
    const order = after([first, ...more])
    const made = { ...order, liveId, attributes: { ...order.attributes, lastTransitionedAt: now } }
    const begun = { ...made, attributes: { ...made.attributes, lastTransition: `transition/${more.at(-1) ?? first}` } }
    return [isOfCheckout(begun), isOfShow(begun), heldUnits(begun, now.getTime() + 60_000)]
  }
  expect(roads(['request-payment'])).toEqual([true, false, 1])
  expect(roads(['request-payment-sync'], 'show')).toEqual([false, true, 1])
  expect(roads(won, 'show')).toEqual([false, false, 0])
})
