// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { askProvider } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { showAlert } from '../../device/alert'
import { payOrder } from '../../store/buying/checkout.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { pointTo } from '../testApp.ts'
import { openCheckout } from './testCheckout.ts'

const device = new Map<string, string>()
vi.mock('../../device/storage/storage', () => ({
  storage: {
    set: async (key: string, value: string) => void device.set(key, value),
    remove: async (keys: string[]) => keys.forEach(key => device.delete(key)),
    keys: async () => [...device.keys()],
  },
}))
vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => ({
  retryLater: (_ms: number, work: () => void) => setTimeout(work, 50),
}))

const server = testServer()
const transition = '*transactions/transition'
// The order begins, and then nobody can look at it.
const blind = { path: '*transactions/show', status: 503, times: 99 }
const [good, poor] = ['4242424242424242', '4000000000009995']

beforeEach(() => {
  vi.clearAllMocks()
  device.clear()
  pointTo(server.url)
})

test.each<[string, string, readonly (FaultOrder & { path: string })[], number, object]>([
  ['was bought', good, [{ path: transition, drop: 'after' }, blind], 0, { title: 'You have paid' }],
  ['was refused', poor, [blind], 0, { message: 'Your card has insufficient funds.' }],
  [
    'ran out after it was paid',
    good,
    [{ path: transition, status: 500, times: 99 }],
    20,
    { message: 'This order has run out. Whatever was charged for it goes back to you.' },
  ],
])('what %s while the app ended is told once at its next start', async (_, number, faults, minutes, told) => {
  const control = controlOf(server.url)
  const listingId = (await control.names()).listings.single!
  const { choose, dispatch, slice } = await openCheckout(server.url, listingId, 'noah')
  await choose()
  for (const fault of faults) await control.fail(fault)
  const { id: cardId } = await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': number })
  dispatch(payOrder(listingId, { cardId }))
  await vi.waitFor(() => expect(slice().isUnsure).toBe(true))
  dispatch(deleteToken(true))
  await control.mend()
  await control.advance(minutes * 60_000)

  const next = await openCheckout(server.url, listingId, 'noah')
  next.dispatch(authSucceeded())
  await vi.waitFor(() => expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(told)))
  await vi.waitFor(() => expect(device.size).toBe(0))
})

test('while the checkout pays anew, nothing is said of the page for four payments that was left before', async () => {
  const control = controlOf(server.url)
  const listingId = (await control.names()).listings['pay-in-4']!
  const first = await openCheckout(server.url, listingId, 'noah')
  await first.choose()
  first.dispatch(payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(first.slice().paymentPage).toBeTruthy())
  await vi.waitFor(() => expect(device.size).toBe(1))

  const next = await openCheckout(server.url, listingId, 'noah')
  next.dispatch(authSucceeded())
  await next.choose()
  await control.fail({ path: '*/payment_intents/*/confirm', held: true })
  const { id: cardId } = await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': good })
  const paid = next.pay({ cardId })
  const looks = async () => (await control.requests('*transactions/transition')).length
  const before = await looks()
  await vi.waitFor(async () => expect(await looks()).toBeGreaterThan(before + 2))
  expect(next.slice()).toMatchObject({ isPaying: true, errorPayment: null })
  await control.release()
  expect(await paid).toBeUndefined()
  expect(await control.boughtBy('noah')).toMatchObject([{ state: 'purchased', charges: [20_250] }])
})
