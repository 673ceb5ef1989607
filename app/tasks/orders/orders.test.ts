// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { createShopper } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { showAlert } from '../../device/alert'
import { stateAfter } from '../../domain/orders/orderGraph.ts'
import type { Made } from '../../store/actions.ts'
import * as orders from '../../store/orders/orders.ts'
import { authSucceeded } from '../../store/session.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { openApp, pointTo } from '../testApp.ts'
import { currentUserWatcher } from '../users/currentUser.ts'
import { userWatcher } from '../users/user.ts'
import { ordersWatcher } from './orders.ts'

vi.mock('../../device/alert')
// Without a page; and nobody waits.
vi.mock('../../device/lifecycle/retryLater', () => ({
  retryLater: (_ms: number, work: () => void) => setTimeout(work, 50),
}))

const server = testServer()
const services = () => controlOf(server.url)
let ids: Record<string, string>
beforeEach(async () => {
  vi.clearAllMocks()
  pointTo(server.url)
  ids = (await services().names()).orders
})

/** The app of somebody who has an order on screen. */
async function open(username: string, name: string) {
  const app = await openApp(server.url, username, [ordersWatcher, currentUserWatcher, userWatcher])
  const { dispatch, getState } = app
  dispatch(authSucceeded())
  const id = ids[name]!
  const page = () => orders.selectOrderPage(id)(getState())
  const ask = async (request: Made<string, object>) => {
    dispatch(request)
    await vi.waitFor(() => expect([page().isLoading, page().isLoadingOnMutateBooking]).toEqual([false, false]))
    return page().errorOnMutateBooking?.status ?? page().error?.status
  }
  await ask(orders.fetchBooking(id))
  const order = () => getState().entities.bookings[id]
  return { ...app, id, page, ask, order, state: () => stateAfter(order()?.attributes.lastTransition) }
}
const told = async (id: string) =>
  (await services().requests('*/api/events'))
    .map(({ body }) => body as { transactionId: string; eventType: string })
    .filter(({ transactionId, eventType }) => transactionId === id && eventType.startsWith('transition/'))
    .map(({ eventType }) => eventType.slice(11))

const step = '*transactions/transition'
test.each<[string, FaultOrder[], error: number | undefined, state: string]>([
  ['all goes well', [], undefined, 'delivered'],
  ['the answer gets lost', [{ path: step, drop: 'after' }], undefined, 'delivered'],
  [
    'so does the answer to the question what became of it',
    [
      { path: step, drop: 'after' },
      { path: '*transactions/show*', status: 503 },
    ],
    undefined,
    'delivered',
  ],
  ['the request gets lost', [{ path: step, drop: 'before' }], 0, 'purchased'],
  ['it is refused', [{ path: step, status: 500 }], 500, 'purchased'],
])('a seller ships, and %s', async (_, faults, error, state) => {
  const seller = await open('fern', 'order-purchased')
  for (const fault of faults) await services().fail({ ...fault, path: fault.path! })
  expect(await seller.ask(orders.shipOrder(seller.id))).toBe(error)
  expect(seller.state()).toBe(state)
  // The page is not open here.
  expect(showAlert).toHaveBeenCalledTimes(error === undefined ? 0 : 1)
  await vi.waitFor(async () => expect(await told(seller.id)).toEqual(error === undefined ? ['mark-delivered'] : []))
  // Another try does what is left to do.
  expect(await seller.ask(orders.shipOrder(seller.id))).toBeUndefined()
  expect(seller.state()).toBe('delivered')
})

test('whoever was a little slower than the other side, or a second device, gets what they wanted', async () => {
  const buyer = await open('iris', 'order-purchased')
  const second = await open('iris', 'order-purchased')
  const fern = await createShopper(server.url, 'fern')
  await fern.take(buyer.id, 'mark-delivered')
  expect(await buyer.ask(orders.receiveOrder(buyer.id))).toBeUndefined()
  expect(buyer.order()?.attributes.lastTransition).toBe('transition/mark-received')
  expect(await second.ask(orders.receiveOrder(second.id))).toBeUndefined()
  expect(second.state()).toBe('received-dispute-phase')
  expect(await told(buyer.id)).toEqual(['mark-received'])
})

test('whoever ships what was canceled meanwhile hears that the parcel must stay', async () => {
  const seller = await open('fern', 'order-purchased')
  await server.control('POST', 'transition', { transactionId: seller.id, transition: 'transition/cancel' })
  expect(await seller.ask(orders.shipOrder(seller.id))).toBeUndefined()
  expect(seller.state()).toBe('canceled')
  const message = expect.stringContaining('do not send the parcel')
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message }))
})

test('a bid that has run out is not accepted, and the order says so', async () => {
  const seller = await open('rowan', 'order-pending-reserve-confirm')
  await services().advance(5 * 86_400_000)
  expect(await seller.ask(orders.acceptAuctionOffer(seller.id))).toBeUndefined()
  expect(seller.state()).toBe('auction-expired')
})

test('the bill of a show comes with the order; without it, and without the plants, the order is there all the same', async () => {
  const { page, ask, id, getState } = await open('iris', 'order-live')
  expect(page().liveLineItems).toMatchObject({ liveTitle: expect.any(String), payinTotal: { currency: 'USD' } })
  expect(getState().entities.listings).toHaveProperty(getState().entities.bookings[id]!.listingId!)
  const bill = page().liveLineItems
  for (const path of ['*fetch-live-tx-line-items', '*listings/query']) await services().fail({ path, status: 500 })
  expect(await ask(orders.fetchBooking(id))).toBeUndefined()
  expect(page().liveLineItems).toBe(bill)
  await services().fail({ path: '*fetch-live-tx-line-items', status: 500 })
  const without = (await open('iris', 'order-live')).page()
  expect([without.error, without.liveLineItems]).toEqual([null, undefined])
})

test("somebody else's order is refused, and signs nobody out", async () => {
  const { page, order, getState } = await open('noah', 'order-purchased')
  expect([page().error?.status, order()]).toEqual([403, undefined])
  await vi.waitFor(() => expect(getState().myUser.isLoading).toBe(false))
  expect(selectCurrentUserIsSignedIn(getState())).toBe(true)
})

test.each([
  ['an order', orders.updateBookingOpenedEvent, 'hasNotBeenOpenedByCustomer', 'bookingsOthersBadge'],
  ['a conversation', orders.updateMessageBookingEvent, 'messageNotRodeByCustomer', 'messagesBadge'],
] as const)(
  '%s that was looked at is no news any more, here and elsewhere, also when the first word of it gets lost',
  async (_, look, mark, badge) => {
    await services().put('order', { metadata: { [mark]: true } }, 'order-delivered')
    await services().put('user', { privateData: { [badge]: 2 } }, 'iris')
    const { dispatch, id, ask, order } = await open('iris', 'order-delivered')
    await services().fail({ path: '*/api/events', drop: 'before' })
    dispatch(look(id, 'customer'))
    await vi.waitFor(async () => {
      const users = await services().data('users')
      expect(users.find(({ metadata }) => metadata.username === 'iris')?.privateData[badge]).toBe(0)
      expect((await services().data('orders')).find(one => one.id === id)?.metadata[mark]).toBeFalsy()
    })
    await ask(orders.fetchBooking(id))
    expect(order()?.attributes.metadata?.[mark]).toBe(false)
  },
)

test('words that come in before the report of the older ones stay unread', async () => {
  const mark = 'messageNotRodeByCustomer'
  const { dispatch, id, order } = await open('iris', 'order-delivered')
  await services().fail({ path: '*/api/events', status: 503, held: true })
  dispatch(orders.updateMessageBookingEvent(id, 'customer'))
  const fern = await createShopper(server.url, 'fern')
  await fern.client.messages.send({ transactionId: id, content: 'It is rooted' })
  await services().put('order', { metadata: { [mark]: true } }, 'order-delivered')
  await services().release()
  await vi.waitFor(() => expect(order()?.attributes.metadata?.[mark]).toBe(true))
  expect(await services().requests('*/api/events')).toHaveLength(1)
})
