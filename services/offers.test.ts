// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { types } from './codec.ts'
import { controlOf } from './controlOf.ts'
import type { Listing } from './records.ts'
import { createShopper, home } from './shopper.ts'
import type { TestDocument } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server
const day = 86_400_000

let listings: Record<string, string>
let orders: Record<string, string>
let users: Record<string, string>
beforeEach(async () => {
  ;({ listings, orders, users } = await control('GET', 'names'))
})

const listingOf = async (name: string) =>
  ((await control('GET', 'data/listings')) as Listing[]).find(({ id }) => id === listings[name])!
const dollars = (amount: number) => new types.Money(amount * 100, 'USD')

/** Somebody with a rate for a plant, as one has who bids or makes an offer. */
const bidder = async (username: string, name: string) => {
  const shopper = await createShopper(server.url, username)
  const rate = { id: 'usps_priority', amount: '12.50', token: 'usps_priority', shippingAddressTo: home }
  const protectedData = { shippingRatesByListing: { [listings[name]!]: rate } }
  await shopper.client.currentUser.updateProfile({ protectedData })
  const bid = (amount: number, customer = username) =>
    shopper.ask('bid', { listingId: listings[name], customerId: users[customer], bidAmount: dollars(amount) })
  return { ...shopper, bid }
}

const negotiator = async (username: string, recipient: string, transitionRole: 'customer' | 'provider') => {
  const shopper = await createShopper(server.url, username)
  const speak = async (path: string, listingId: string | undefined, more = {}) => {
    const parties = { listingId, senderId: users[username], recipientId: users[recipient], transitionRole }
    const { status, data, message } = await shopper.ask(path, { ...parties, ...more })
    return { status, message, order: (data as TestDocument | undefined)?.data }
  }
  return {
    ...shopper,
    offer: (listingId: string | undefined, amount: number) =>
      speak('make-offer', listingId, { offerAmount: dollars(amount) }),
    accept: (listingId: string | undefined) => speak('accept-offer', listingId),
  }
}

test('two people agree on a price, and the buyer pays it with the rate that came with the offer', async () => {
  const id = listings['pink-princess']
  await bidder('noah', 'pink-princess')
  const noah = await negotiator('noah', 'rowan', 'customer')
  const rowan = await negotiator('rowan', 'noah', 'provider')
  expect(await rowan.offer(id, 45)).toMatchObject({ status: 409, message: 'transaction-invalid-transition' })

  const { order } = await noah.offer(id, 30)
  expect((await listingOf('pink-princess')).publicData.offersByCustomers).toEqual({
    [users.noah!]: { transactionId: order!.id.uuid },
  })
  expect(await noah.accept(id)).toMatchObject({ status: 409, message: 'transaction-invalid-transition' })
  await noah.offer(id, 35)
  await rowan.offer(id, 40)
  const { attributes } = (await noah.accept(id)).order!
  const history = attributes.protectedData.offerHistory as {
    action: string
    displayName: string
    amount: { amount: number }
  }[]
  expect(history.map(({ action, displayName, amount }) => [action, displayName, amount.amount])).toEqual([
    ['initiate', 'Noah K', 3000],
    ['update', 'Noah K', 3500],
    ['counter', 'Rowan H', 4000],
    ['accept', 'Noah K', 4000],
  ])
  expect((await listingOf('pink-princess')).stock).toBe(2)

  // An agreed price waits, whatever the plant or its shipping cost meanwhile.
  await control('POST', 'clock', { advance: 3 * day })
  await control('POST', 'put', { kind: 'rates', values: { usps_priority: 99 } })
  const wish = { id: order!.id.uuid, transition: 'request-offer-payment' }
  expect((await noah.requestPayment({ ...wish, amount: 99 })).message).toBe('shipping-rate-changed')
  const { intent } = await noah.requestPayment(wish)
  await noah.confirm(intent)
  await noah.take(wish.id, 'confirm-payment')
  const [bought] = await controlOf(server.url).boughtBy('noah')
  expect(bought).toMatchObject({ id: wish.id, state: 'purchased', charges: [4000 + 500 + 1250] })
})

test('who agreed without a rate chooses one to pay, and may choose again', async () => {
  const noah = await negotiator('noah', 'rowan', 'customer')
  const rowan = await negotiator('rowan', 'noah', 'provider')
  const { order } = await noah.offer(listings['pink-princess'], 30)
  await rowan.accept(listings['pink-princess'])
  const wish = { id: order!.id.uuid, transition: 'request-offer-payment' }
  expect((await noah.requestPayment(wish)).attributes.payinTotal.amount).toBe(3000 + 500 + 1250)
  const again = await noah.requestPayment({ ...wish, rate: 'ups_ground', amount: 22 })
  expect(again.attributes.payinTotal.amount).toBe(3000 + 500 + 2200)
})

test.each([
  ['an auction', 'auction-running', 'listing-not-for-sale'],
  ['a plant at a fixed price', 'single', 'listing-not-for-sale'],
  ['a plant that is gone', 'sold-out', 'transaction-insufficient-stock'],
])('nobody makes an offer for %s', async (_, name, message) => {
  const noah = await negotiator('noah', 'rowan', 'customer')
  expect(await noah.offer(listings[name], 30)).toMatchObject({ status: 409, message })
})

test('an offer can be accepted for five days, by the two sides only', async () => {
  const fern = await negotiator('fern', 'iris', 'provider')
  const listingOfOrder = async (name: string) =>
    (await fern.client.transactions.show({ id: orders[name], include: ['listing'] })).data.included[0]!.id.uuid
  expect(await fern.accept(await listingOfOrder('order-offer-6-days'))).toMatchObject({
    status: 409,
    message: 'offer-expired',
  })
  const id = await listingOfOrder('order-offer-4-days')
  const { order } = await fern.accept(id)
  expect([order!.id.uuid, order!.attributes.payoutTotal.amount]).toEqual([orders['order-offer-4-days'], 4000])
  const body = { listingId: id, senderId: users.fern, recipientId: users.iris, transitionRole: 'provider' }
  expect((await (await createShopper(server.url, 'noah')).ask('accept-offer', body)).status).toBe(403)
})

test('the seller of an auction under its reserve goes on with an offer', async () => {
  const rowan = await negotiator('rowan', 'iris', 'provider')
  const iris = await negotiator('iris', 'rowan', 'customer')
  const id = listings['auction-under-reserve']
  expect((await iris.offer(id, 60)).status).toBe(409)
  expect((await rowan.offer(id, 60)).order!.id.uuid).toBe(orders['order-pending-reserve-confirm'])
  expect((await iris.accept(id)).order!.attributes.payinTotal.amount).toBe(6000 + 500 + 1250)
})

test('bids go up to a maximum that nobody sees, and the highest one buys at the end', async () => {
  const [noah, ivy] = [await bidder('noah', 'auction-ending'), await bidder('ivy', 'auction-ending')]
  expect(await noah.bid(25)).toMatchObject({ status: 400, message: 'bid-too-low' })
  expect((await noah.bid(60)).status).toBe(200)
  expect(await ivy.bid(40)).toMatchObject({ status: 409, message: 'outbid-exception' })
  expect((await ivy.bid(90, 'noah')).status).toBe(403)
  const shown = (await ivy.client.listings.show({ id: listings['auction-ending'] })).data.data.attributes
  expect(shown.publicData.currentAmount).toBe(4100)
  expect(JSON.stringify(shown)).not.toContain('6000')
  const bids = shown.metadata.bidHistory as { amount: number; type?: string; bidder: { id: string } }[]
  expect(bids.map(({ amount, type, bidder: { id } }) => [amount, type, id])).toEqual([
    [4100, 'auto', users.noah],
    [4000, undefined, users.ivy],
    [2600, undefined, users.noah],
  ])

  await control('POST', 'clock', { advance: 180_000 })
  expect(await ivy.bid(90)).toMatchObject({ status: 409, message: 'auction-ended' })
  const [won] = (await noah.client.transactions.query({ only: 'order' })).data.data
  const { transitions, payinTotal } = won!.attributes
  expect(transitions.map(({ transition }: { transition: string }) => transition)).toEqual([
    'transition/initial-bid',
    'transition/request-payment-after-bid',
  ])
  expect([payinTotal.amount, (await listingOf('auction-ending')).stock]).toEqual([4100 + 1250, 0])
})

test('a won auction that came without a rate keeps its price when one is chosen', async () => {
  const ivy = await createShopper(server.url, 'ivy')
  const wish = { listingId: listings['auction-ending'], customerId: users.ivy, bidAmount: dollars(60) }
  await ivy.ask('bid', wish)
  await control('POST', 'clock', { advance: 180_000 })
  // The seller offers the next plant on the same page.
  const values = { price: 9900, stock: 1, publicData: { type: 'sell', closedAuction: false } }
  await control('POST', 'put', { kind: 'listing', id: 'auction-ending', values })
  const [won] = await controlOf(server.url).boughtBy('ivy')
  expect((await ivy.requestPayment({ id: won!.id })).attributes.payinTotal.amount).toBe(2600 + 1250)
})

test('an auction that ends under its reserve leaves the seller to decide', async () => {
  await control('POST', 'clock', { advance: 4 * 3_600_000 })
  expect(await controlOf(server.url).boughtBy('moss')).toMatchObject([
    { state: 'pending-reserve-confirm', charges: [] },
  ])
})

test('the price of an offer is shown before it is made', async () => {
  const noah = await createShopper(server.url, 'noah')
  const ask = async (more: object) => {
    const { data } = await noah.ask('transaction-line-items-with-shipping', {
      listingId: listings['pink-princess'],
      amount: null,
      params: { shippingAddressTo: {}, shippingRateId: null },
      ...more,
    })
    const { payinTotal, payoutTotal } = data as TestDocument['data']['attributes']
    return [payinTotal.amount, payoutTotal.amount]
  }
  expect(await ask({})).toEqual([5500, 5000])
  const params = { shippingAddressTo: home, shippingRateId: 'usps_priority' }
  expect(await ask({ amount: 40, params, rateAmount: '12.50' })).toEqual([4000 + 500 + 1250, 4000])
})
