// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { showAlert } from '../../device/alert'
import { paymentPageLeft } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { pointTo } from '../testApp.ts'
import { kept } from '../testDevice.ts'
import { openShow } from './testBuyer.ts'

vi.mock('../../device/storage/storage', () => import('../testDevice.ts'))
vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))

const server = testServer()
const services = () => controlOf(server.url)
let ids: Awaited<ReturnType<ReturnType<typeof controlOf>['names']>>
let small: string
let small2: string
let large: string

beforeEach(async () => {
  vi.clearAllMocks()
  kept.clear()
  pointTo(server.url)
  ids = await services().names()
  small = ids.listings['live-small']!
  small2 = ids.listings['live-small-2']!
  large = ids.listings['live-large']!
})

const liveId = () => ids.shows['show-on-air']!
const open = (username = 'iris') => openShow(server.url, liveId(), username)
/** In this show. */
const bought = async (username = 'iris') => {
  const orders = await services().boughtBy(username)
  return orders.filter(({ listingId }) => [small, small2, large].includes(listingId))
}
const charges = async (username?: string) => (await bought(username)).flatMap(order => order.charges)
const sales = async () => (await services().data('shows')).find(({ id }) => id === liveId())!.sales

const initiate = '/api/initiate-privileged'
const confirm = '*/payment_intents/*/confirm'
const transition = '*transactions/transition'
const record = '*/sell-listing'

test('two small plants and a large one in a row: the second comes along for $3, the large one pays the rate', async () => {
  const { choose, buy, cost, press, idle, state } = await open()
  await choose()
  expect(cost(small)?.total).toBe(3250)
  // Another press meanwhile comes to nothing, whatever it is for.
  for (const id of [small, small, large]) press(id)
  expect(state().buyListingId).toBe(small)
  await idle()
  expect(cost(small2)?.total).toBe(2300)
  expect(await buy(small2)).toBeUndefined()
  expect(await buy(large)).toBeUndefined()
  expect(await charges()).toEqual([3250, 2300, 7250])
  await vi.waitFor(async () => expect(await sales()).toHaveLength(3))
  // The host of a show has its labels made.
  expect(await services().requests('*create-shipping-transaction')).toEqual([])
  await vi.waitFor(() => expect([...kept.keys()].filter(key => key.startsWith('UNTOLD'))).toEqual([]))
})

test.each<[string, ...(FaultOrder & { path: string })[]]>([
  ['when it looks for an earlier try', { path: '*transactions/query', drop: 'after' }],
  ['before the order begins', { path: initiate, drop: 'before' }],
  ['after the order began', { path: initiate, drop: 'after' }],
  ['before the card is charged', { path: confirm, drop: 'before' }],
  ['after the card was charged', { path: confirm, drop: 'after' }],
  ['before the order hears of it', { path: transition, drop: 'before' }],
  ['after the order heard of it', { path: transition, drop: 'after' }],
  ['and nobody can look', { path: transition, drop: 'after' }, { path: '*transactions/show', status: 503 }],
  ['before the sale is recorded', { path: record, drop: 'before' }],
  ['after the sale was recorded', { path: record, drop: 'after' }],
  ['where the sale is refused for a while', { path: record, status: 409, times: 3 }],
])('an answer that is lost %s costs nobody a second time', async (_, ...faults) => {
  const { choose, buy, state } = await open()
  await choose()
  for (const fault of faults) await services().fail(fault)
  // Nothing was charged as yet: the next press pays.
  if (await buy(small)) expect(await buy(small)).toBeUndefined()
  expect(state().paymentResult).toBe('success')
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [3250], refunds: [] }])
  await vi.waitFor(async () => expect(await sales()).toHaveLength(1))
})

test('after a refused card, another one pays for the same order, which holds the last plant', async () => {
  const { choose, buy, saveCard, cost, read, plant } = await open()
  await choose()
  await saveCard('4000000000000341')
  expect(await buy(large)).toBe('Your card was declined.')
  const other = await open('noah')
  expect(other.plant(large).quantity).toBe(0)
  await read()
  expect(plant(large).quantity).toBe(1)
  await saveCard()
  expect(await buy(large, { total: cost(large)!.total })).toBeUndefined()
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [7250] }])
})

test.each(['pay', 'cancel', 'leave'])('four payments are agreed on a page over the room: %s', async choice => {
  const { choose, press, dispatch, getState, idle, state, buy } = await open()
  await choose()
  press(small, { isKlarnaPayment: true })
  const page = () => selectPurchase(getState(), liveId()).paymentPage
  await vi.waitFor(() => expect(page()).toBeTruthy())
  const url = page()!
  const answer = (choice: string) => fetch(url, { method: 'POST', body: new URLSearchParams({ choice }) })
  if (choice !== 'leave') await answer(choice)
  dispatch(paymentPageLeft(liveId()))
  await idle()
  const isPaid = choice === 'pay'
  expect(state().paymentResult).toBe(isPaid ? 'success' : 'failure')
  // What was left can no longer take any money.
  if (choice === 'leave') await answer('pay')
  if (!isPaid) expect(await buy(small)).toBeUndefined()
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [3250] }])
})

test('a price that was raised unheard is shown before it is paid', async () => {
  const { choose, buy, cost } = await open()
  await choose()
  await services().put('listing', { publicData: { currentAmount: 3000 }, price: 3000 }, 'live-small')
  expect(await buy(small)).toContain('It was $32.50')
  expect(await charges()).toEqual([])
  expect(cost(small)?.total).toBe(4250)
  expect(await buy(small)).toBeUndefined()
  expect(await bought()).toMatchObject([{ charges: [4250] }])
})

test('a plant that the channel has told under another name is not sold as that', async () => {
  const { choose, buy, plant } = await open()
  await choose()
  expect(await buy(small, { title: 'Monstera Albo 🌱' })).toContain('has changed')
  expect(await charges()).toEqual([])
  expect(await buy(small, { title: plant(small).title! })).toBeUndefined()
})

test('a parcel that the host pays for by now is shown so before the plant is paid', async () => {
  const { choose, buy, cost } = await open()
  await choose()
  expect(await buy(small)).toBeUndefined()
  await services().put('listing', { publicData: { ownPlatformShipping: true } }, 'live-small')
  expect(await buy(small)).toContain('It was $23.00')
  expect(cost(small)?.total).toBe(2000)
  expect(await buy(small)).toBeUndefined()
  expect(await charges()).toEqual([3250, 2000])
})

test('a rate that costs more by now is chosen anew before anything is paid', async () => {
  const { choose, buy, cost, shipping } = await open()
  await choose()
  await services().put('rates', { usps_priority: 14 }, 'rates')
  expect(await buy(small)).toContain('It was $32.50')
  expect(await charges()).toEqual([])
  expect(shipping().selectedRate).toBeUndefined()
  expect(await buy(small)).toBe('screen:live:MissShippingData')
  await choose()
  expect(cost(small)?.total).toBe(3400)
  expect(await buy(small)).toBeUndefined()
  expect(await charges()).toEqual([3400])
})

test('whom the host sends plants on their own account pays for none, and for the next one in full', async () => {
  const { choose, buy, cost } = await open()
  await choose()
  await services().put('listing', { publicData: { ownShipping: true } }, 'live-small')
  await services().put('listing', { publicData: { ownPlatformShipping: true } }, 'live-large')
  expect(await buy(small, { total: 2000 })).toBeUndefined()
  expect(await buy(large, { total: 6000 })).toBeUndefined()
  expect(cost(small2)?.total).toBe(3250)
  expect(await buy(small2)).toBeUndefined()
  expect(await charges()).toEqual([2000, 6000, 3250])
})

test('two devices at once buy one plant; a later one says so first, and then buys one more', async () => {
  const [one, two] = [await open(), await open()]
  await one.choose()
  await two.choose()
  await Promise.all([one.buy(small), two.buy(small)])
  expect(await charges()).toEqual([3250])

  const three = await open()
  await three.choose()
  expect(await one.buy(large)).toBeUndefined()
  await services().put('listing', { stock: 1 }, 'live-large')
  expect(await three.buy(large)).toContain('on another device, for $72.50')
  expect(await charges()).toEqual([3250, 7250])
  expect(await three.buy(large)).toBeUndefined()
  expect(await charges()).toEqual([3250, 7250, 7250])
})

test('whose payment another device replaces at that moment reads that the plant is bought', async () => {
  const first = await open()
  await first.choose()
  await first.saveCard('4000000000000341')
  expect(await first.buy(large)).toBe('Your card was declined.')
  await first.saveCard()
  const devices = [await open(), await open()]
  // Each asks for a payment of its own, and the later one counts by the time that either is charged.
  for (const { choose } of devices) await choose('ups_ground')
  for (const delayMs of [400, 1200]) await services().fail({ path: confirm, delayMs })
  expect(await Promise.all(devices.map(({ buy }) => buy(large)))).toEqual([undefined, undefined])
  expect(await charges()).toEqual([8200])
})

test.each<[string, FaultOrder & { path: string }]>([
  ['money was taken', { path: transition, status: 503, times: 99 }],
  ['the sale was not recorded', { path: record, status: 500, times: 99 }],
])('where the app ends after %s, the next start sees to the rest', async (_, fault) => {
  const { choose, press, dispatch } = await open()
  await choose()
  await services().fail(fault)
  press(small)
  await vi.waitFor(async () => expect((await services().requests(fault.path)).length).toBeGreaterThan(1))
  dispatch(deleteToken(true))
  await services().mend()

  const next = await open()
  next.dispatch(authSucceeded())
  await vi.waitFor(async () => expect(await sales()).toHaveLength(1))
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [3250] }])
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: 'You have paid' }))
  await next.choose()
  expect(next.cost(small2)?.total).toBe(2300)
  expect(await services().requests('*create-shipping-transaction')).toEqual([])
  await vi.waitFor(() => expect([...kept.keys()].filter(key => key.startsWith('UNTOLD'))).toEqual([]))
})

test('where a card pays after a page for four payments was left, its end alone is told', async () => {
  const first = await open()
  await first.choose()
  first.press(small, { isKlarnaPayment: true })
  await vi.waitFor(() => expect(selectPurchase(first.getState(), liveId()).paymentPage).toBeTruthy())
  first.dispatch(deleteToken(true))

  const { dispatch, choose, press, idle } = await open()
  dispatch(authSucceeded())
  await choose()
  await services().fail({ path: confirm, held: true })
  press(small)
  const looks = async () => (await services().requests(transition)).length
  await vi.waitFor(async () => expect(await looks()).toBeGreaterThan(2))
  expect(showAlert).not.toHaveBeenCalled()
  await services().release()
  await idle()
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: 'You have paid' }))
  expect(await charges()).toEqual([3250])
})

test('another address asks for another rate, and the order in hand goes there', async () => {
  const { choose, moveTo, buy, saveCard, cost } = await open()
  await choose()
  await saveCard('4000000000000341')
  await buy(small)
  const away = { ...home, street1: '2 Side Street' }
  await moveTo(away)
  expect(cost(small)).toBeUndefined()
  await choose('ups_ground', away)
  await saveCard()
  expect(await buy(small)).toBeUndefined()
  expect(await bought()).toMatchObject([{ charges: [4200] }])
  const [order] = (await services().data('orders')).filter(({ listingId }) => listingId === small)
  expect(order?.protectedData.shippingAddressTo).toMatchObject({ street1: '2 Side Street' })
})

test('an address that another device has changed is not passed over: nothing is bought before a rate for it is chosen', async () => {
  const { choose, buy, cost } = await open()
  await choose()
  const away = { ...home, street1: '2 Side Street' }
  await services().put('user', { protectedData: { address: away } }, 'iris')
  expect(cost(small)?.total).toBe(3250)
  expect(await buy(small)).toBe('screen:live:MissShippingData')
  expect(await bought()).toEqual([])
  await choose('usps_priority', away)
  expect(await buy(small)).toBeUndefined()
})
