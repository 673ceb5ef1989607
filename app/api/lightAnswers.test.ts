// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { controlOf } from '../../services/controlOf.ts'
import { createClient } from '../../services/testing.ts'
import { testServer } from '../../services/testServer.ts'
import type { Entities } from '../domain/records/records.ts'
import { settings } from '../settings.ts'
import { findBegunOrders } from './buying/purchase.ts'
import { createMarketplaceClient, type MarketplaceClient } from './marketplace.ts'
import { fetchConversations, fetchOrders, readOrder, readOrderAgain } from './orders/orders.ts'
import type { QueryConfig } from './query.ts'
import type { Token, TokenStore } from './tokenStore.ts'
import { fetchMyNews, fetchMyUser } from './users/currentUser.ts'

const server = testServer()
/**
 * A mark that is looked for in the text of the answers. It stands among the liked listings of
 * iris, which the light reads have to leave out.
 */
const heart = 'a heart among thousands'
const words = 'Hello, this is the buyer. '.repeat(20)
let client: MarketplaceClient
let orderId: string

beforeEach(async () => {
  // The address is known only once the test server runs, so the shared settings object is changed
  // in place, before the client is made.
  Object.assign(settings, { marketplaceApiBaseUrl: `${server.url}/services/marketplace` })
  const control = controlOf(server.url)
  await control.put('user', { publicData: { likedListings: [heart] }, privateData: { messagesBadge: 3 } }, 'iris')
  orderId = (await control.names()).orders['order-purchased']!
  await control.put('message', { order: 'order-purchased', sender: 'iris', content: words, createdAt: '-1m' })
  const { session, signIn } = createClient(server.url)
  await signIn('iris')
  // The queries need no more of the token store than getToken, hence the cast. It gives a copy, so
  // that a change to the token's fields does not reach the session.
  client = createMarketplaceClient({ getToken: async () => ({ ...session.token }) as Token } as TokenStore)
})

type Query = QueryConfig<Partial<Entities>>
const page = { role: 'customer', page: 1, per_page: 50 } as const
/**
 * Pairs a whole read, which fills the store, with the light one that follows it. They are
 * functions because the table is built before beforeEach has set client and orderId.
 */
const light: readonly [name: string, whole: () => Query, light: () => Query][] = [
  ['the badges', () => fetchMyUser(client), () => fetchMyNews(client)],
  ['the inbox', () => readOrder(client, orderId), () => fetchConversations(client, page)],
  ['a list of orders', () => readOrder(client, orderId), () => fetchOrders(client, page)],
  ['an open order', () => readOrder(client, orderId), () => readOrderAgain(client, orderId)],
  [
    'what was begun to pay',
    () => readOrder(client, orderId),
    () => findBegunOrders(client, 'transition/confirm-payment'),
  ],
]

test.each(light)('%s: neither hearts nor words come along, and the store keeps them', async (_, whole, next) => {
  let records: Partial<Entities> = {}
  // Plays the store: runs the call, transforms the data and merges those kinds that update names.
  // It returns the data from before the transform, so that the test sees what was sent and not
  // just what was kept.
  const take = async ({ call, transform, update }: Query) => {
    const { data } = await call()
    const told = transform(data)
    for (const [kind, merge] of Object.entries(update) as [keyof Entities, (now: object, next: unknown) => object][])
      records = { ...records, [kind]: merge(records[kind] ?? {}, told[kind]) }
    return JSON.stringify(data)
  }
  await take(whole())
  // take assigns a new object to records, so this still points to the state after the whole read.
  const before = records
  const answer = await take(next())
  expect([answer.includes(heart), answer.includes(words)]).toEqual([false, false])
  // The light answer may add fields, but whatever the whole read had put there must still be there
  // with the same value.
  expect(records).toMatchObject(before)
})

test('whoever is known by an order has all that their card in a list of people shows', async () => {
  // The transform is used alone, without an earlier store, so all that the card needs must come
  // from this one answer.
  const { call, transform } = readOrder(client, orderId)
  const { data } = await call()
  const { bookings, users } = transform(data)
  const card = { displayName: expect.any(String), profilePicture: expect.any(String), createdAt: expect.any(Date) }
  expect(users[bookings[orderId]!.providerId!]).toMatchObject({ ...card, metadata: { username: 'fern' } })
})
