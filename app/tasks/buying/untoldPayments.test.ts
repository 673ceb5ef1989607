// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { askProvider, createShopper, home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { showAlert } from '../../device/alert'
import { chooseRate, fetchShippingRates, payOrder, reInitiateCheckoutScreen } from '../../store/buying/checkout.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { storageKeys } from '../storageKeys.ts'
import { pointTo } from '../testApp.ts'
import { kept } from '../testDevice.ts'
import { openCheckout } from './testCheckout.ts'

// The storage comes from the module that also exports kept. It outlives each app that a test
// opens, so a second openCheckout finds the notes of the first, as after a restart.
vi.mock('../../device/storage/storage', () => import('../testDevice.ts'))
vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))

const server = testServer()
const transition = '*transactions/transition'
// The order begins, and then nobody can look at it.
const blind = { path: '*transactions/show', status: 503, times: 99 }
const [good, poor] = ['4242424242424242', '4000000000009995']

// The tests count alerts and notes exactly. A call or a note left by the test before would be
// counted, or told, in the next one.
beforeEach(() => {
  vi.clearAllMocks()
  kept.clear()
  pointTo(server.url)
})

// Each row gives the card, the faults during the payment, the minutes that pass before the next
// start, and the alert due then. In the first, the transition takes effect but its answer is lost.
// In the last, it fails for so long that the order runs out although the card was charged.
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
  // The faults begin only after choose, which needs working answers for the rates and the preview.
  for (const fault of faults) await control.fail(fault)
  const { id: cardId } = await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': number })
  dispatch(payOrder(listingId, { cardId }))
  // From here on the payment has been tried and its end is unknown to the app, the state in which
  // it has to be cut off.
  await vi.waitFor(() => expect(slice().isUnsure).toBe(true))
  // The session ends before the faults do. The other way round, the first app could still learn
  // the end and tell it, and the alert would prove nothing about the next start.
  dispatch(deleteToken(true))
  await control.mend()
  // 20 minutes become 1,200,000 ms on the server's clock, while 0 leaves it where it is.
  await control.advance(minutes * 60_000)

  const next = await openCheckout(server.url, listingId, 'noah')
  next.dispatch(authSucceeded())
  await vi.waitFor(() => expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(told)))
  // The note has to go once the news is told, or the following start would tell it again.
  await vi.waitFor(() => expect(kept.size).toBe(0))
})

// The first payment is left on its page and never finished. The card payment takes its place, and
// only the card's end may reach the buyer.
test.each([
  ['pays', good, undefined],
  ['is refused', poor, 'Your card has insufficient funds.'],
])('where a card %s after a page for four payments was left, its end alone is told', async (_, number, refusal) => {
  const control = controlOf(server.url)
  const listingId = (await control.names()).listings['pay-in-4']!
  const first = await openCheckout(server.url, listingId, 'noah')
  await first.choose()
  first.dispatch(payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(first.slice().paymentPage).toBeTruthy())
  // The note must be written before the second app opens, since it is all that tells that app of
  // the payment left behind.
  await vi.waitFor(() => expect(kept.size).toBe(1))

  const next = await openCheckout(server.url, listingId, 'noah')
  next.dispatch(authSucceeded())
  await next.choose()
  // Holding the confirmation keeps the card payment open long enough for the follower of the first
  // payment to look at the order several times.
  await control.fail({ path: '*/payment_intents/*/confirm', held: true })
  const { id: cardId } = await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': number })
  const paid = next.pay({ cardId })
  const looks = async () => (await control.requests('*transactions/transition')).length
  const before = await looks()
  // With 1 look before, this waits for a fourth, so the order is looked at at least three times
  // while the card is held.
  await vi.waitFor(async () => expect(await looks()).toBeGreaterThan(before + 2))
  expect(next.slice()).toMatchObject({ isPaying: true, errorPayment: null })
  await control.release()
  expect(await paid).toBe(refusal)
  // One order in both cases: charged once with the card, or not at all where it was refused.
  expect(await control.boughtBy('noah')).toMatchObject([{ charges: refusal ? [] : [20_250] }])
  // What follows the first payment looks every 50 ms.
  await new Promise(resolve => setTimeout(resolve, 500))
  expect(showAlert).toHaveBeenCalledOnce()
})

// The flags say whether this device holds a note for the order, and whether the start of the app
// hears its answer only after the checkout has finished and been opened anew.
test.each<[string, boolean, boolean]>([
  ['both find out at once', false, false],
  ['the checkout was quicker, and is open anew', false, true],
  ['the same where this device owed the news', true, true],
])(
  'a purchase that the checkout finds as well as the start of the app is told once: %s',
  async (_, isOwed, isLater) => {
    const control = controlOf(server.url)
    const { listings, users } = await control.names()
    const listingId = listings.single!
    const noah = await createShopper(server.url, 'noah')
    const { intent, id } = await noah.requestPayment({ listingId })
    const { id: cardId } = await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': good })
    await noah.confirm(intent, { payment_method: cardId })
    // The note is its key alone: the prefix, then the person and the order, joined by an
    // underscore.
    if (isOwed) kept.set(`${storageKeys.untoldPayment}${users.noah}_${id}`, '')

    const { dispatch, idle, slice } = await openCheckout(server.url, listingId, 'noah')
    dispatch(fetchShippingRates({ listingId, addressTo: home }))
    await idle()
    const count = async (path: string) => (await control.requests(path)).length
    // With 1 only the first transition is held, and the checkout's own goes through. With 2 both
    // wait and are let go together.
    await control.fail({ path: transition, held: true, times: isLater ? 1 : 2 })
    dispatch(authSucceeded())
    // The start of the app has to ask first, so that the single hold catches its request and not
    // that of the checkout.
    await vi.waitFor(async () => expect(await count(transition)).toBe(1))
    dispatch(chooseRate(listingId, 'usps_priority'))
    if (isLater) {
      await vi.waitFor(() => expect(slice().resultPayment).toBe('success'))
      dispatch(reInitiateCheckoutScreen(listingId))
    } else {
      await vi.waitFor(async () => expect(await count(transition)).toBe(2))
    }
    // Counted before the release, since a read that follows it at once would otherwise be part of
    // the starting number and the wait below would not end.
    const before = await count('*transactions/show')
    await control.release()
    // Whoever was slower reads the order before they could tell it.
    await vi.waitFor(async () => expect(await count('*transactions/show')).toBeGreaterThan(before))
    // A second alert would come late, so the count is taken only after some time has passed.
    await new Promise(resolve => setTimeout(resolve, 300))
    expect(showAlert).toHaveBeenCalledOnce()
    expect(await count('*create-shipping-transaction')).toBe(1)
    // By now the buyer may be at one more of the plant.
    expect(slice().resultPayment).toBe(isLater ? null : 'success')
  },
)
