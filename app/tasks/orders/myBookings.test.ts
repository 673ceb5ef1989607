// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { fetchMyBookings, selectOrderList, selectOrdersCount } from '../../store/orders/myBookings.ts'
import { authSucceeded } from '../../store/session.ts'
import { openApp, pointTo } from '../testApp.ts'
import { userWatcher } from '../users/user.ts'
import { myBookingsWatcher } from './myBookings.ts'

const server = testServer()
const services = () => controlOf(server.url)
beforeEach(() => pointTo(server.url))

async function open(username: string, role: TxRole) {
  const { dispatch, getState } = await openApp(server.url, username, [myBookingsWatcher, userWatcher])
  dispatch(authSucceeded())
  const list = () => selectOrderList(role)(getState())
  const ask = async (isNewSearch = false) => {
    dispatch(fetchMyBookings(role, { isNewSearch }))
    await vi.waitFor(() => expect(list().isLoading).toBe(false))
    return list().bookingsToView
  }
  return { list, ask, count: () => selectOrdersCount(getState()) }
}

/** Orders beside the seeded ones, the newest first. */
const putOrders = async (buyer: string, count: number) => {
  const orders = Array.from({ length: count }, (_, place) => ({
    kind: 'order',
    id: `further-${place}`,
    values: { customer: buyer, listing: 'single', state: 'delivered', at: `-${place + 1}m` },
  }))
  await server.control('POST', 'put', orders)
}

test('a list grows page by page; a refresh keeps all of it, however long it is, and brings what is new', async () => {
  await putOrders('noah', 125)
  const { ask, list } = await open('noah', 'customer')
  await ask(true)
  for (let page = 2; page <= 12; page++) await ask()
  const before = list().bookingsToView
  expect([before.length, list().hasNextPage]).toEqual([120, true])

  await services().put('order', { customer: 'noah', listing: 'single', state: 'delivered', at: '-1s' }, 'newest')
  const { newest } = (await services().names()).orders
  expect(await ask(true)).toEqual([newest, ...before])
  expect(await ask()).toHaveLength(126)
  expect(list().hasNextPage).toBe(false)
})

test('whoever sees their orders has seen it all, unless one of them, bought or sold, is news', async () => {
  const badge = async () => {
    const users = await services().data('users')
    return users.find(({ metadata }) => metadata.username === 'fern')!.privateData.bookingsOthersBadge
  }
  const mark = (isNews: boolean) =>
    services().put('order', { metadata: { hasNotBeenOpenedByProvider: isNews } }, 'order-disputed')
  await services().put('user', { privateData: { bookingsOthersBadge: 2 } }, 'fern')
  await mark(true)
  const { ask } = await open('fern', 'customer')
  await ask(true)
  await vi.waitFor(async () => expect(await services().requests('*transactions/query')).toHaveLength(2))
  expect(await badge()).toBe(2)
  await mark(false)
  await ask(true)
  await vi.waitFor(async () => expect(await badge()).toBe(0))
  expect(await services().requests('*update_profile')).toHaveLength(1)
})

test('whoever has opened one order, which takes away the badge, still has a count of the others with news', async () => {
  for (const order of ['order-disputed', 'order-purchased'])
    await services().put('order', { metadata: { hasNotBeenOpenedByProvider: true } }, order)
  const { ask, count } = await open('fern', 'provider')
  expect(count()).toBeUndefined()
  await ask(true)
  expect(count()).toBe(2)
})
