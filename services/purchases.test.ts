// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { controlOf } from './controlOf.ts'
import type { Intent, Listing } from './records.ts'
import { askProvider, canada, createShopper, home } from './shopper.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server
const minute = 60_000

let listings: Record<string, string>
let orders: Record<string, string>
beforeEach(async () => {
  ;({ listings, orders } = await control('GET', 'names'))
})

const stockOf = async (name: string) =>
  ((await control('GET', 'data/listings')) as Listing[]).find(({ id }) => id === listings[name])!.stock
const boughtBy = (username: string) => controlOf(server.url).boughtBy(username)
const intentsOf = async (orderId?: string) =>
  ((await control('GET', 'data/intents')) as Intent[])
    .filter(intent => intent.orderId === orderId)
    .map(({ amount, status }) => [amount, status])

const newCard = async (number: string) =>
  (await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': number })).id

test('a purchase is shown first, then paid once, however often it is confirmed', async () => {
  const noah = await createShopper(server.url, 'noah')
  const wish = { listingId: listings['pink-princess'], quantity: 2 }
  const shown = await noah.requestPayment({ ...wish, isPreview: true })
  expect(shown.attributes.payinTotal).toMatchObject({ amount: 12_250, currency: 'USD' })
  expect(shown.attributes.lastTransition).toBe('transition/request-payment')
  expect(shown.intent).toBeUndefined()
  expect([await boughtBy('noah'), await stockOf('pink-princess')]).toEqual([[], 3])

  const { id, intent, attributes } = await noah.requestPayment(wish)
  expect(attributes.protectedData).toMatchObject({ shippingFlatRate: '12.50', ownShipping: false, platform: 'android' })
  expect(await stockOf('pink-princess')).toBe(1)
  await expect(noah.take(id, 'confirm-payment')).rejects.toMatchObject({ status: 402 })

  const payment_method = await newCard('4242424242424242')
  // The first answer got lost.
  await noah.confirm(intent, { payment_method })
  expect(await noah.confirm(intent, { payment_method })).toMatchObject({ code: 200, status: 'succeeded' })
  // Another device asks to pay at this moment: it gets the payment that was made.
  expect((await noah.requestPayment({ id, quantity: 1 })).intent).toEqual(intent)
  const { data } = (await noah.take(id, 'confirm-payment')).data
  expect(data.attributes.lastTransition).toBe('transition/confirm-payment')
  await expect(noah.take(id, 'confirm-payment')).rejects.toMatchObject({ status: 409 })
  expect(await boughtBy('noah')).toMatchObject([{ id, state: 'purchased', charges: [12_250], refunds: [] }])

  const rowan = await createShopper(server.url, 'rowan')
  const sold = (await rowan.client.transactions.show({ id })).data.data.attributes
  expect(sold.payoutTotal.amount).toBe(10_000)
  expect(sold.protectedData).not.toHaveProperty('stripePaymentIntents')
})

const us = { listingId: 'pink-princess' }
test.each<[string, number, string, object]>([
  ['the seller’s own plant', 403, 'Forbidden.', { by: 'rowan' }],
  ['an unfinished listing', 404, 'Not found.', { listingId: 'draft' }],
  ['a closed listing', 409, 'listing-not-for-sale', { listingId: 'closed' }],
  ['an auction', 409, 'listing-not-for-sale', { listingId: 'auction-running' }],
  ['more than there are', 409, 'transaction-insufficient-stock', { quantity: 4 }],
  ['half a plant', 400, 'stockReservationQuantity: a whole number from 1.', { quantity: 0.5 }],
  ['shipping at an old price', 409, 'shipping-rate-changed', { amount: '12.00' }],
  ['no rate', 409, 'shipping-rate-changed', { rate: null, amount: undefined }],
  ['a rate for another country', 409, 'shipping-rate-changed', { to: canada }],
  ['no street', 400, 'The delivery address is incomplete.', { to: { ...home, street1: '' } }],
  ['a step that is not a payment', 403, 'Forbidden.', { transition: 'confirm-payment' }],
  ['an offer that was never made', 409, 'transaction-invalid-transition', { transition: 'request-offer-payment' }],
])(
  'nobody buys %s, not even to look at the price',
  async (_, status, message, { by = 'noah', ...wish }: { by?: string; listingId?: string }) => {
    const buyer = await createShopper(server.url, by)
    const purchase = { ...us, ...wish }
    for (const isPreview of [true, false])
      expect(await buyer.requestPayment({ ...purchase, listingId: listings[purchase.listingId], isPreview })).toEqual({
        status,
        message,
      })
    expect(await stockOf('pink-princess')).toBe(3)
  },
)

test('an order whose answer got lost is found again, with its payment', async () => {
  const noah = await createShopper(server.url, 'noah')
  const wish = { listingId: listings.single }
  await control('POST', 'fail', { path: '/api/initiate-privileged', drop: 'after' })
  await expect(noah.requestPayment(wish)).rejects.toThrow()
  expect((await noah.requestPayment(wish)).message).toBe('transaction-insufficient-stock')
  const lastTransitions = ['transition/request-payment']
  const [found] = (await noah.client.transactions.query({ only: 'order', lastTransitions })).data.data
  await noah.confirm(found!.attributes.protectedData.stripePaymentIntents.default)
  await noah.take(found!.id.uuid, 'confirm-payment')
  expect(await boughtBy('noah')).toMatchObject([{ listingId: listings.single, charges: [6750] }])
})

test('nobody buys from a seller who cannot be paid', async () => {
  await control('POST', 'put', { kind: 'listing', id: 'gift', values: { author: 'basil' } })
  ;({ listings } = await control('GET', 'names'))
  const noah = await createShopper(server.url, 'noah')
  expect((await noah.requestPayment({ listingId: listings.gift })).message).toBe('transaction-missing-stripe-account')
})

test('a refused card costs nothing; the order moves on with another rate, quantity and card', async () => {
  const noah = await createShopper(server.url, 'noah')
  const { id, intent } = await noah.requestPayment({ listingId: listings['pink-princess'], quantity: 3 })
  const refused = {
    code: 402,
    error: { decline_code: 'insufficient_funds', message: 'Your card has insufficient funds.' },
  }
  expect(await noah.confirm(intent, { payment_method: await newCard('4000000000009995') })).toMatchObject(refused)
  const secret = { client_secret: intent!.stripePaymentIntentClientSecret }
  const path = `payment_intents/${intent!.stripePaymentIntentId}`
  expect(await askProvider(server.url, path, secret, 'GET')).toMatchObject({
    status: 'requires_payment_method',
    last_payment_error: refused.error,
  })
  await expect(noah.take(id, 'confirm-payment')).rejects.toMatchObject({ status: 402 })

  const next = await noah.requestPayment({ id, rate: 'ups_ground', amount: 22, quantity: 1 })
  expect([next.id, next.attributes.payinTotal.amount, await stockOf('pink-princess')]).toEqual([id, 7700, 2])
  expect(await noah.confirm(intent)).toMatchObject({ code: 400, error: { code: 'payment_intent_unexpected_state' } })
  await control('POST', 'fail', { path: '*/confirm', decline: 'do_not_honor' })
  expect(await noah.confirm(next.intent)).toMatchObject({ code: 402, error: { decline_code: 'do_not_honor' } })
  expect(await noah.confirm(next.intent)).toMatchObject({ status: 'succeeded' })
  expect(await intentsOf(id)).toEqual([
    [17_750, 'canceled'],
    [7700, 'succeeded'],
  ])
})

test('an order that is not confirmed in time gives the plant back, and money that was taken', async () => {
  const noah = await createShopper(server.url, 'noah')
  const paid = await noah.requestPayment({ listingId: listings.single })
  const open = await noah.requestPayment({ listingId: listings['pink-princess'] })
  await noah.confirm(paid.intent)
  await control('POST', 'clock', { advance: 16 * minute })
  expect([await intentsOf(paid.id), await intentsOf(open.id)]).toEqual([[[6750, 'refunded']], [[6750, 'canceled']]])
  expect(await stockOf('single')).toBe(1)
  // The provider itself knows only that it was paid once.
  expect(await noah.confirm(paid.intent)).toMatchObject({ status: 'succeeded' })
  await expect(noah.take(paid.id, 'confirm-payment')).rejects.toMatchObject({ status: 409 })
  expect((await noah.requestPayment({ id: paid.id })).status).toBe(409)
})

test('four payments are agreed on a page of their own, which may be left without paying', async () => {
  const noah = await createShopper(server.url, 'noah')
  const { id, intent } = await noah.requestPayment({
    listingId: listings['pay-in-4'],
    transition: 'request-payment-sync',
  })
  expect(await noah.confirm(intent)).toMatchObject({ error: { code: 'payment_intent_incompatible_payment_method' } })
  const returnUrl = 'fernquill://safepay'
  const open = async () => {
    const { status, next_action } = await noah.confirm(intent, {
      'payment_method_data[type]': 'klarna',
      return_url: returnUrl,
    })
    expect(status).toBe('requires_action')
    return next_action!.redirect_to_url.url
  }
  const press = async (page: string, choice: string) =>
    (await fetch(page, { method: 'POST', body: new URLSearchParams({ choice }) })).json()

  const [first, second] = [await open(), await open()]
  expect(await (await fetch(first)).text()).toContain('$50.64')
  expect(await press(first, 'cancel')).toEqual({ url: returnUrl })
  expect(await intentsOf(id)).toEqual([[20_250, 'requires_payment_method']])
  expect(await press(second, 'pay')).toEqual({ url: returnUrl })
  expect(await press(second, 'pay')).toEqual({ url: returnUrl })
  await noah.take(id, 'confirm-payment')
  expect(await intentsOf(id)).toEqual([[20_250, 'succeeded']])
})

test('a won auction is paid at its own price and rate, to any address', async () => {
  const iris = await createShopper(server.url, 'iris')
  const id = orders['order-pending-confirm']!
  const { attributes, intent } = await iris.requestPayment({ id, rate: null, to: canada })
  expect(attributes.payinTotal.amount).toBe(6100 + 1250)
  expect(attributes.protectedData).toMatchObject({ shippingRateId: 'usps_priority', shippingAddressTo: canada })
  expect((await iris.requestPayment({ id, amount: 45 })).status).toBe(409)
  expect((await (await createShopper(server.url, 'noah')).requestPayment({ id })).status).toBe(403)
  await iris.confirm(intent)
  await iris.take(id, 'confirm-payment')
  expect(await intentsOf(id)).toEqual([[7350, 'succeeded']])
})

const export45 = { to: canada, rate: 'ups_export', amount: '45.00' }
test.each<[string, string, object, number]>([
  ['an invoice, as a whole', 'invoice-ann', { quantity: 4 }, 10_000 + 12_500 + 900 + 1250],
  ['a plant whose seller pays the shipping', 'free-shipping', {}, 6500 + 500],
  ['a plant that its seller brings', 'own-shipping', { rate: null, amount: null }, 2200 + 500],
  ['the same one from abroad', 'own-shipping', export45, 2200 + 500 + 4500],
])('%s costs what it says', async (_, name, wish, total) => {
  const noah = await createShopper(server.url, 'noah')
  const { attributes } = await noah.requestPayment({ listingId: listings[name], ...wish })
  expect(attributes.payinTotal.amount).toBe(total)
})

test('who asked about a plant buys it in the same conversation, while it is for sale', async () => {
  const noah = await createShopper(server.url, 'noah')
  const enquire = async (name: string) => {
    const wish = { processAlias: 'flex-product-default-process/release-1', transition: 'transition/enquire' }
    const { data } = await noah.client.transactions.initiate({ ...wish, params: { listingId: listings[name] } })
    return { id: data.data.id.uuid, transition: 'request-payment-after-enquiry' }
  }
  const wish = await enquire('single')
  expect((await noah.requestPayment(wish)).id).toBe(wish.id)
  const other = await enquire('bare')
  await control('POST', 'put', { kind: 'listing', id: 'bare', values: { state: 'closed' } })
  expect(await noah.requestPayment(other)).toEqual({ status: 409, message: 'listing-not-for-sale' })
})

test('a coupon is known or not', async () => {
  const { ask } = await createShopper(server.url, 'noah')
  expect(await ask('get-coupon-discount', { coupon: 'SPRING' })).toMatchObject({
    code: 'SPRING',
    discount: { percent_off: 10 },
  })
  expect(await ask('get-coupon-discount', { coupon: 'AUTUMN' })).toMatchObject({ status: 404 })
})
