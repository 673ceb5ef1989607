// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { stateAfter } from '../app/domain/orders/orderGraph.ts'
import type { Listing, Order, User } from './records.ts'
import { createShopper } from './shopper.ts'
import { type TestClient, createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server
const processAlias = 'flex-product-default-process/release-1'
const day = 86_400_000

let orders: Record<string, string>
let listings: Record<string, string>
beforeEach(async () => {
  ;({ orders, listings } = await control('GET', 'names'))
})

const as = async (username: string): Promise<TestClient> => {
  const { client, signIn } = createClient(server.url)
  await signIn(username)
  return client
}
const refusal = (status: number, code?: string) => ({ status, ...(code && { data: { errors: [{ code }] } }) })
const stored = async (name: string) => {
  const all: Order[] = await control('GET', 'data/orders')
  const order = all.find(({ id }) => id === (orders[name] ?? name))!
  return { ...order, state: stateAfter(order.transitions.at(-1)!.transition) }
}
const stockOf = async (id: string) =>
  ((await control('GET', 'data/listings')) as Listing[]).find(one => one.id === id)!.stock!
const privateDataOf = async (name: string) =>
  ((await control('GET', 'data/users')) as User[]).find(one => one.name === name)!.privateData

test('there is an order in every state that lasts, each with the history that leads there', async () => {
  const named = Object.keys(orders).filter(name => !/-(days|own-shipping|photo|unread|live|live-2)$/.test(name))
  expect(named).toHaveLength(17)
  for (const name of named) expect(`order-${(await stored(name)).state}`).toBe(name)
})

test('a question about a plant is an order without a price, seen by its two sides only', async () => {
  const noah = await as('noah')
  const ask = (name: string, transition = 'enquire', client = noah) =>
    client.transactions.initiate(
      { processAlias, transition: `transition/${transition}`, params: { listingId: listings[name] } },
      { expand: true, include: ['listing', 'customer', 'provider', 'reviews', 'booking'] },
    )
  const { data, included } = (await ask('single')).data
  expect(data.attributes).toMatchObject({ lastTransition: 'transition/enquire', lineItems: [], payinTotal: null })
  expect(data.attributes.transitions).toEqual([
    { transition: 'transition/enquire', createdAt: expect.any(Date), by: 'customer' },
  ])
  expect(included.map(({ type }) => type)).toEqual(['listing', 'user', 'user'])
  expect(data.relationships).toMatchObject({ booking: { data: null }, reviews: { data: [] } })

  const show = async (username: string) => (await as(username)).transactions.show({ id: data.id })
  expect((await show('rowan')).status).toBe(200)
  await expect(show('iris')).rejects.toMatchObject(refusal(403, 'forbidden'))

  await expect(ask('single', 'request-payment')).rejects.toMatchObject(refusal(403))
  await expect(ask('single', 'enquire', await as('rowan'))).rejects.toMatchObject(refusal(403))
  await expect(ask('draft')).rejects.toMatchObject(refusal(404))
  await expect(ask('closed')).rejects.toMatchObject(refusal(409, 'listing-not-for-sale'))
})

test('the two sides of an order write to each other, and nobody else does', async () => {
  const [iris, fern] = [await as('iris'), await as('fern')]
  const transactionId = orders['order-enquiry']
  const send = (client: TestClient, content: string) =>
    client.messages.send({ transactionId, content }, { expand: true, include: ['sender'] })
  const { data, included } = (await send(iris, 'Is it still there?')).data
  expect([data.attributes.content, included[0]!.attributes.profile.displayName]).toEqual([
    'Is it still there?',
    'Iris B',
  ])
  expect((await stored('order-enquiry')).metadata).toEqual({ messageNotRodeByProvider: true })
  // One was unread before.
  expect(await privateDataOf('fern')).toMatchObject({ messagesBadge: 2 })
  await send(fern, 'It is.')
  expect((await stored('order-enquiry')).metadata).toMatchObject({ messageNotRodeByCustomer: true })

  const newest = (await fern.messages.query({ transaction_id: transactionId, per_page: 2 })).data
  expect(newest.data.map(({ attributes }) => attributes.content)).toEqual(['It is.', 'Is it still there?'])
  const order = (await iris.transactions.show({ id: transactionId, include: ['messages'] })).data
  const contents = order.included.map(({ attributes }) => attributes.content)
  expect(contents.slice(2)).toEqual(['Is it still there?', 'It is.'])

  const noah = await as('noah')
  await expect(send(noah, 'Hello')).rejects.toMatchObject(refusal(403, 'forbidden'))
  await expect(noah.messages.query({ transaction_id: transactionId })).rejects.toMatchObject(refusal(403))
  await expect(send(iris, '')).rejects.toMatchObject(refusal(400))
})

test('a sale goes from hand to hand, and the other side is told', async () => {
  const [iris, fern] = [await as('iris'), await as('fern')]
  const id = orders['order-purchased']
  const take = async (client: TestClient, name: string, params = {}) => {
    const { data } = await client.transactions.transition(
      { id, transition: `transition/${name}`, params },
      { expand: true },
    )
    return data.data.attributes
  }
  await expect(take(iris, 'mark-delivered')).rejects.toMatchObject(refusal(409, 'transaction-invalid-transition'))
  await expect(take(fern, 'accept-reserve-bid')).rejects.toMatchObject(refusal(409, 'transaction-invalid-transition'))

  expect((await take(fern, 'mark-delivered')).metadata).toEqual({ hasNotBeenOpenedByCustomer: true })
  expect(await privateDataOf('iris')).toMatchObject({ bookingsOthersBadge: 1 })

  const disputed = await take(iris, 'dispute', { protectedData: { disputeReason: 'Frozen' } })
  expect(disputed.protectedData).toMatchObject({ disputeReason: 'Frozen', shippingRateId: 'usps_priority' })
  expect(disputed.metadata).toEqual({ hasNotBeenOpenedByCustomer: true, hasNotBeenOpenedByProvider: true })
  expect(await privateDataOf('fern')).toMatchObject({ bookingsOthersBadge: 1 })

  const told = await createShopper(server.url, 'iris')
  const reason = { transactionId: id, disputeReason: 'Frozen' }
  expect((await told.ask('dispute', reason)).status).toBe(200)
  expect((await told.ask('dispute', { ...reason, transactionId: orders['order-delivered'] })).status).toBe(409)
  expect((await (await createShopper(server.url, 'fern')).ask('dispute', reason)).status).toBe(403)
  expect(await control('GET', 'data/mails')).toMatchObject([{ to: 'support@fernquill.test', values: reason }])

  const body = new URLSearchParams({ transactionId: id!, eventType: 'bookingOpenedByProviderEventType' })
  await fetch(`${server.url}/services/events/api/events`, { method: 'POST', body })
  const { metadata } = await stored('order-purchased')
  expect(metadata).toEqual({ hasNotBeenOpenedByCustomer: true, hasNotBeenOpenedByProvider: false })
})

test('sellers get a list of their orders by mail', async () => {
  const { ask } = await createShopper(server.url, 'fern')
  const wish = { readyToShipOnly: false, date: '2026-01-01T00:00:00.000Z', rangeLabel: 'Year to date' }
  expect((await ask('tx-export', wish)).status).toBe(200)
  expect((await ask('tx-export', { ...wish, date: 'soon' })).status).toBe(400)
  expect(await control('GET', 'data/mails')).toMatchObject([{ to: 'fern@fernquill.test', values: wish }])
})

test('our own addresses in a conversation lead its reader to the server that they know', async () => {
  for (const url of [server.url, server.url.replace('127.0.0.1', 'localhost')]) {
    const { client, signIn } = createClient(url)
    await signIn('iris')
    const { data } = (await client.messages.query({ transaction_id: orders['order-photo'] })).data
    const addresses = data.flatMap(({ attributes }) => /http\S+/.exec(attributes.content)?.[0] ?? [])
    expect(addresses).toEqual([`${url}/l/${listings['monstera-aurea']}`, expect.stringMatching(/\.png$/)])
    expect((await fetch(addresses[1]!)).headers.get('Content-Type')).toBe('image/png')
  }
})

test('money does not move without the own backend', async () => {
  const iris = await as('iris')
  const take = (name: string) =>
    iris.transactions.transition({ id: orders['order-pending-payment'], transition: `transition/${name}`, params: {} })
  await expect(take('request-offer-payment')).rejects.toMatchObject(refusal(403))
  await expect(take('force-payment')).rejects.toMatchObject(refusal(409))
  await expect(take('confirm-payment')).rejects.toMatchObject(refusal(402, 'transaction-payment-failed'))
})

test('both sides review a completed order, and the stars of the seller count up', async () => {
  const [iris, fern] = [await as('iris'), await as('fern')]
  const id = orders['order-completed']
  const starsOf = async () => (await fern.currentUser.show()).data.data.attributes.profile.metadata
  const before = await starsOf()
  const review = (client: TestClient, name: string, reviewRating: number) =>
    client.transactions.transition(
      { id, transition: `transition/${name}`, params: { reviewRating, reviewContent: 'Lovely' } },
      { expand: true, include: ['reviews', 'reviews.author'] },
    )
  await expect(review(iris, 'review-1-by-customer', 9)).rejects.toMatchObject(refusal(400))
  await review(iris, 'review-1-by-customer', 4)
  const { data, included } = (await review(fern, 'review-2-by-provider', 5)).data
  expect(stateAfter(data.attributes.lastTransition)).toBe('reviewed')
  const reviews = included.filter(({ type }) => type === 'review').map(({ attributes }) => attributes)
  expect(reviews.map(({ type, rating }) => [type, rating])).toEqual([
    ['ofProvider', 4],
    ['ofCustomer', 5],
  ])
  expect(await starsOf()).toMatchObject({
    starVouchNumberOfReviews: before.starVouchNumberOfReviews + 1,
    starVouchTotalRating: before.starVouchTotalRating + 4,
  })
})

test('lists hold one side’s orders, the latest step first', async () => {
  const [iris, rowan] = [await as('iris'), await as('rowan')]
  const bought = (await iris.transactions.query({ only: 'order', perPage: 5 })).data
  expect(bought.meta).toEqual({ page: 1, perPage: 5, totalItems: 24, totalPages: 5 })
  const times = bought.data.map(({ attributes }) => attributes.lastTransitionedAt.getTime())
  expect(times).toEqual(times.toSorted((a, b) => b - a))

  expect((await iris.transactions.query({ only: 'sale' })).data.data).toEqual([])
  expect((await rowan.transactions.query({ only: 'sale' })).data.data).toHaveLength(2)
  const lastTransitions = ['transition/mark-delivered', 'transition/cancel']
  const found = (await iris.transactions.query({ lastTransitions })).data.data
  expect(found.map(({ id }) => id.uuid).toSorted()).toEqual(
    [orders['order-delivered'], orders['order-canceled']].toSorted(),
  )
})

test('time closes what nobody does: an order is received, completed and past its reviews', async () => {
  const stateAfterDays = async (days: number) => {
    await control('POST', 'clock', { advance: days * day })
    return (await stored('order-delivered')).transitions.slice(3).map(({ transition, by }) => `${transition} ${by}`)
  }
  expect(await stateAfterDays(13)).toEqual([])
  expect(await stateAfterDays(1)).toEqual(['transition/auto-mark-received system', 'transition/auto-complete system'])
  expect(await stateAfterDays(14)).toContain('transition/expire-review-period system')
})

test.each([
  ['purchased', 14, 'canceled'],
  ['received-dispute-phase', 3, 'completed'],
  ['disputed', 30, 'canceled'],
  ['pending-reserve-confirm', 5, 'auction-expired'],
  ['reviewed-by-customer', 14, 'reviewed'],
  ['reviewed-by-provider', 14, 'reviewed'],
])('an order that is %s waits for %i days, then it is %s', async (state, days, next) => {
  const { id } = (await control('POST', 'put', { kind: 'order', values: { customer: 'noah', state } })) as Order
  await control('POST', 'clock', { advance: days * day - 60_000 })
  expect((await stored(id)).state).toBe(state)
  await control('POST', 'clock', { advance: 120_000 })
  expect((await stored(id)).state).toBe(next)
})

test('an unpaid sale expires after a quarter of an hour and gives the plant back, an agreed one waits', async () => {
  const values = { customer: 'noah', listing: 'single', state: 'pending-payment' }
  const { id } = (await control('POST', 'put', { kind: 'order', values })) as { id: string }
  const before = await stockOf(listings.single!)
  await control('POST', 'clock', { advance: 14 * 60_000 })
  expect((await stored(id)).state).toBe('pending-payment')
  await control('POST', 'clock', { advance: 2 * 60_000 })
  expect((await stored(id)).state).toBe('payment-expired')
  expect(await stockOf(listings.single!)).toBe(before + 1)
  expect((await stored('order-pending-payment')).state).toBe('pending-payment')
})

test('an operator moves an order wherever its state allows; a cancelled one is paid back', async () => {
  const take = (name: string, transition: string) =>
    control('POST', 'transition', { transactionId: name, transition: `transition/${transition}` })
  const { listingId, payinTotal } = await stored('order-purchased')
  const stock = await stockOf(listingId)
  expect(payinTotal!.amount).toBeGreaterThan(0)
  await take('order-purchased', 'cancel')
  const { lineItems, ...cancelled } = await stored('order-purchased')
  expect([cancelled.payinTotal!.amount, cancelled.payoutTotal!.amount]).toEqual([0, 0])
  expect(lineItems.reduce((sum, { lineTotal }) => sum + lineTotal.amount, 0)).toBe(0)
  expect(lineItems.filter(({ reversal }) => reversal)).toHaveLength(lineItems.length / 2)
  expect(await stockOf(listingId)).toBe(stock + 1)

  await take('order-disputed', 'cancel-from-disputed')
  await expect(take('order-purchased', 'mark-delivered')).rejects.toThrow('409')
  await take('order-pending-payment', 'force-payment')
  expect(await privateDataOf('fern')).toMatchObject({ bookingsIncomeBadge: 1, bookingsOthersBadge: 2 })
})
