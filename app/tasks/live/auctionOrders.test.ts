// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { now } from '../../device/clock'
import { selectAgreedOrder } from '../../store/buying/checkoutSelectors.ts'
import { auctionWon, initAuction, retrieveLiveAuctionInfo } from '../../store/live/purchase.ts'
import { selectCurrentAuctionTxId, selectCurrentShippingRate } from '../../store/live/purchaseSelectors.ts'
import { retrieveShippingRate } from '../../store/live/shipping.ts'
import { selectNewWin, winTold } from '../../store/live/wins.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { openCheckout } from '../buying/testCheckout.ts'
import { pointTo } from '../testApp.ts'
import { kept } from '../testDevice.ts'
import { openShow } from './testBuyer.ts'

vi.mock('../../device/storage/storage', () => import('../testDevice.ts'))
vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))

const server = testServer()
const services = () => controlOf(server.url)
let ids: Awaited<ReturnType<ReturnType<typeof controlOf>['names']>>
let liveId: string
let plant: string

beforeEach(async () => {
  kept.clear()
  pointTo(server.url)
  ids = await services().names()
  liveId = ids.shows['show-on-air']!
  plant = ids.listings['live-auction']!
})

const say = async (event: string, payload: object) => {
  const messages = [{ topic: liveId, event, payload: { createdAt: now(), listingId: plant, ...payload } }]
  await fetch(`${server.url}/services/realtime/realtime/v1/api/broadcast`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ messages }),
  })
}
/** Iris bids in an auction that is over at once. */
const win = async (bidAmount: number) => {
  await say('listings', { type: 'start-auction', liveId, isAuction: true, quantity: 1, finishedAt: now() + 5000 })
  await say('auctions', { type: 'bid', bidAmount, userId: ids.users.iris, displayName: 'iris', bidTimestamp: now() })
  await services().advance(10_000)
}
const orders = async () => (await services().data('orders')).filter(({ listingId }) => listingId === plant)
const rates = async () => (await orders()).map(({ protectedData }) => protectedData.shippingRateId)
const open = async () => {
  const show = await openShow(server.url, liveId, 'iris')
  const txId = () => selectCurrentAuctionTxId(liveId, plant)(show.getState())
  const chosen = () => selectCurrentShippingRate(liveId)(show.getState())
  return { ...show, txId, chosen }
}
const ask = '/api/init-shell-bid'

test('the order behind one’s bids follows the rate until it is won; the checkout takes it at its bid and rate', async () => {
  const { choose, dispatch, txId, cost, read, buy } = await open()
  const small = ids.listings['live-small']!
  // Nothing can be sent as yet.
  dispatch(initAuction(liveId, plant))
  await choose()
  await vi.waitFor(() => expect(txId()).toBeTruthy())
  dispatch(initAuction(liveId, plant))
  await choose('ups_ground')
  await vi.waitFor(async () => expect(await rates()).toEqual(['ups_ground']))
  expect(await services().requests(ask)).toHaveLength(2)

  await win(40)
  dispatch(auctionWon(liveId, plant))
  // At once, and also when the room data tell it.
  expect(cost(small)?.total).toBe(2300)
  await read()
  expect(await buy(small)).toBeUndefined()

  const [order] = await orders()
  const checkout = await openCheckout(server.url, plant, 'iris')
  const choice = { bookingId: order!.id, addressTo: undefined }
  expect(await checkout.choose(null, choice)).toMatchObject({ kind: 'pay', total: { amount: 6200 } })
  expect(await checkout.pay({ cardId: 'pm_iris' })).toBeUndefined()
  const charges = (await services().boughtBy('iris')).filter(({ listingId }) => [plant, small].includes(listingId))
  expect(charges).toMatchObject([{ charges: [6200] }, { charges: [2300] }])
  expect(await services().requests('*create-shipping-transaction')).toEqual([])
})

test('a won plant that comes along with another is paid at $3 for its way', async () => {
  const { choose, dispatch, txId, buy } = await open()
  await choose()
  expect(await buy(ids.listings['live-small']!)).toBeUndefined()
  dispatch(initAuction(liveId, plant))
  await vi.waitFor(() => expect(txId()).toBeTruthy())
  await win(40)
  const checkout = await openCheckout(server.url, plant, 'iris')
  const choice = { bookingId: txId(), addressTo: undefined }
  expect(await checkout.choose(null, choice)).toMatchObject({ kind: 'pay', total: { amount: 4300 } })
  expect(await checkout.pay({ cardId: 'pm_iris' })).toBeUndefined()
})

test('no order is made for an address that another device has changed, before a rate for it is chosen', async () => {
  const { choose, dispatch, chosen } = await open()
  await choose()
  const away = { ...home, street1: '2 Side Street' }
  await services().put('user', { protectedData: { address: away } }, 'iris')
  dispatch(initAuction(liveId, plant))
  await vi.waitFor(() => expect(chosen()).toBeUndefined())
  expect(await services().requests(ask)).toEqual([])
  await choose('ups_ground', away)
  await vi.waitFor(async () => expect(await rates()).toEqual(['ups_ground']))
})

test.each<[string, FaultOrder]>([
  ['a lost answer', { drop: 'after' }],
  ['a while without any', { drop: 'before', times: 3 }],
  ['a server in trouble', { status: 503, times: 3 }],
])('the order is asked for again after %s, and while another one is on its way', async (_, fault) => {
  const { choose, dispatch, txId } = await open()
  await choose()
  await services().fail({ path: ask, ...fault })
  for (const _ of 'bids') dispatch(initAuction(liveId, plant))
  await vi.waitFor(() => expect(txId()).toBeTruthy())
  expect(await rates()).toEqual(['usps_priority'])
})

test.each([
  ['at its next start', () => [authSucceeded()]],
  ['when the room is open again', () => [retrieveShippingRate(liveId), retrieveLiveAuctionInfo(liveId)]],
])('an app that ends before its order was made makes it %s, also if it was won meanwhile', async (_, begin) => {
  const first = await open()
  await first.choose()
  await services().fail({ path: ask, status: 503, times: 99 })
  first.dispatch(initAuction(liveId, plant))
  await vi.waitFor(async () => expect((await services().requests(ask)).length).toBeGreaterThan(1))
  first.dispatch(deleteToken(true))
  await services().mend()
  await win(40)
  expect(await rates()).toEqual([undefined])

  const { dispatch } = await open()
  for (const request of begin()) dispatch(request)
  await vi.waitFor(async () => expect(await rates()).toEqual(['usps_priority']))
})

test.each([false, true])(
  'who has won without a rate chooses one in the checkout; bought before: %s',
  async hasBought => {
    const { choose, buy } = await open()
    await choose()
    if (hasBought) expect(await buy(ids.listings['live-small']!)).toBeUndefined()
    await win(40)
    const checkout = await openCheckout(server.url, plant, 'iris')
    const choice = { bookingId: (await orders())[0]!.id, addressTo: home }
    expect(await checkout.choose('usps_priority', choice)).toMatchObject({ kind: 'pay', total: { amount: 5250 } })
    await services().fail({ path: '*/payment_intents/*/confirm', decline: 'insufficient_funds' })
    expect(await checkout.pay({ cardId: 'pm_iris' })).toBe('Your card has insufficient funds.')
    expect(await checkout.pay({ cardId: 'pm_iris' })).toBeUndefined()
  },
)

test('a device tells once of each auction that was won, and finds its order', async () => {
  const { choose } = await open()
  await choose()
  await win(40)
  const start = async () => {
    const { getState, dispatch } = await open()
    // It is looked for after the wins.
    await vi.waitFor(() => expect(selectAgreedOrder(plant)(getState())).toBeTruthy())
    return { dispatch, news: () => selectNewWin(liveId)(getState()) }
  }
  const first = await start()
  expect(first.news()).toMatchObject({ listingId: plant })
  first.dispatch(winTold(liveId, first.news()!))
  expect(first.news()).toBeUndefined()
  expect((await start()).news()).toBeUndefined()
})
