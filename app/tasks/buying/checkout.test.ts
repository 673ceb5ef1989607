// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { askProvider, canada, createShopper, home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { showAlert } from '../../device/alert'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { updateRecords } from '../../store/entities.ts'
import { runQuery } from '../../store/query.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { pointTo } from '../testApp.ts'
import { openCheckout } from './testCheckout.ts'

// Vitest moves vi.mock above the imports, so the app's own code gets the replaced showAlert as
// well. The tests further down count its calls.
vi.mock('../../device/alert')
// Without a page; and nobody waits.
vi.mock('../../device/lifecycle/retryLater', () => ({
  // The delay that was asked for is ignored and 50 ms taken instead, so that retries come well
  // within the second that vi.waitFor waits by default.
  retryLater: (_ms: number, work: () => void) => setTimeout(work, 50),
}))

const server = testServer()
const { control } = server
const minute = 60_000
/**
 * Filled before each test, so it is still undefined while the tables of test.each are built. That
 * is why those tables hold names, and the ids are looked up inside the tests.
 */
let ids: Record<'users' | 'listings' | 'orders', Record<string, string>>

beforeEach(async () => {
  // Calls of showAlert have to count from nought in each test, or toHaveBeenCalledOnce and
  // toHaveBeenCalledTimes would depend on the tests that ran before.
  vi.clearAllMocks()
  pointTo(server.url)
  ids = await control('GET', 'names')
})

const services = () => controlOf(server.url)
/**
 * An order that was begun but never charged is in this list too, with charges []. Tests that care
 * about money alone therefore flatten the charges of all orders before they compare.
 */
const bought = (username = 'noah') => services().boughtBy(username)
/**
 * Makes a payment method at the provider from a card number and gives its id. The default number
 * pays; the other numbers used below stand for cards that are refused, each in its own way.
 */
const newCard = async (number = '4242424242424242') =>
  (await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': number })).id

/**
 * Takes the name of a plant, not its id. Calling it twice in one test gives two checkouts against
 * the same server, which stand for two devices or for a restart.
 */
const open = (plant = 'pink-princess', username = 'noah') => openCheckout(server.url, ids.listings[plant]!, username)

test('three of one plant are shown, then paid once, however often one presses', async () => {
  const { choose, pay, dispatch, listingId, next } = await open()
  expect(await choose('usps_priority', { quantity: 3 })).toMatchObject({ kind: 'pay', total: { amount: 17_750 } })
  // Choosing and seeing a price must not begin an order yet; that is left to the payment.
  expect(await bought()).toEqual([])
  const cardId = await newCard()
  // Not waited for, so that pay on the next line presses again while this first payment is under
  // way.
  dispatch(checkout.payOrder(listingId, { cardId }))
  expect(await pay({ cardId })).toBeUndefined()
  expect(next()).toEqual({ kind: 'bought' })
  // For arrays toMatchObject compares the length as well, so one entry here also proves that no
  // second order was begun. Many tests below rest on this.
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [17_750], refunds: [] }])
  // The label is asked for apart from the payment, so the request may arrive only after pay has
  // answered.
  await vi.waitFor(async () => expect(await services().requests('*create-shipping-transaction')).toHaveLength(1))
})

const initiate = '/api/initiate-privileged'
const confirm = '*/payment_intents/*/confirm'
const show = '*transactions/show'
const transition = '*transactions/transition'
/**
 * The method keeps this fault to reading a payment. Confirming one is a POST, and has its own
 * pattern above.
 */
const read = { path: '*/payment_intents/*', method: 'GET' }

// With drop: 'before' the request is lost and the server has done nothing; with 'after' the server
// has done its work and only the answer is lost. The app sees the same silence both times, so it
// has to look up what happened before it charges again. The two rows with a second fault disturb
// that looking up as well.
test.each<[string, ...FaultOrder[]]>([
  ['before the order begins', { path: initiate, drop: 'before' }],
  ['after the order began', { path: initiate, drop: 'after' }],
  ['before the card is charged', { path: confirm, drop: 'before' }],
  ['after the card was charged', { path: confirm, drop: 'after' }],
  ['before the order hears of it', { path: transition, drop: 'before' }],
  ['after the order heard of it', { path: transition, drop: 'after' }],
  ['and nobody can look', { path: transition, drop: 'after' }, { path: show, status: 503 }],
  ['and nobody can look at the payment', { path: transition, drop: 'before' }, { ...read, drop: 'before' }],
  ['and the label is refused', { path: '*create-shipping-transaction', status: 500 }],
])('an answer that is lost %s costs nobody a second time', async (_, ...faults) => {
  const { choose, pay, idle, slice } = await open('single')
  await choose()
  for (const fault of faults) await control('POST', 'fail', fault)
  const cardId = await newCard()
  // Not awaited, since what it answers differs from row to row. The slice is asked instead: a
  // payment ends up either settled or marked isUnsure, and idle then waits until the app has found
  // out.
  void pay({ cardId })
  await vi.waitFor(() => expect(slice().isUnsure || !slice().isPaying).toBe(true))
  await idle()
  // Nothing was charged as yet: the next press pays.
  if (slice().resultPayment !== 'success') await pay({ cardId })
  // Whichever way was taken, the end is the same: one order with one charge of 6750. A second
  // charge or a second order would fail the next line.
  expect(slice().resultPayment).toBe('success')
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [6750], refunds: [] }])
})

// With 0 the refused payment's order is still open and is used again, at the new rate. After 20
// minutes it has run out, so a new order is begun and two are listed, of which one is charged.
test.each([0, 20 * minute])('after a refused card and %i ms, another rate and another card pay for it', async late => {
  const { choose, pay } = await open('single')
  await choose()
  expect(await pay({ cardId: await newCard('4000000000009995') })).toBe('Your card has insufficient funds.')
  if (late) await services().advance(late)
  // The plant with usps_priority came to 6750, of which 1250 is the rate. That leaves 5500, so
  // ups_ground adds 2200 to make 7700.
  expect(await choose('ups_ground')).toMatchObject({ kind: 'pay', total: { amount: 7700 } })
  expect(await pay({ cardId: await newCard() })).toBeUndefined()
  const orders = await bought()
  expect(orders.flatMap(({ charges }) => charges)).toEqual([7700])
  expect(orders).toHaveLength(late ? 2 : 1)
})

// Pressing again after a refusal must go on with the same payment at the provider, not begin
// another beside it, since two open payments could both be charged.
test('the same again confirms the payment that was begun, also where the order has run out since', async () => {
  const { choose, pay } = await open('single')
  await choose()
  const refused = await newCard('4000000000000051')
  expect(await pay({ cardId: refused })).toBe('screen:checkout:BankDoNotHonorError')
  await pay({ cardId: refused })
  const [order] = await bought()
  const intents = await services().data('intents')
  // Two attempts were made with the refused card, yet the order has one intent.
  expect(intents.filter(({ orderId }) => orderId === order?.id)).toHaveLength(1)
  // Now the order runs out too. The good card must still pay once, so the charges of all orders
  // are put together before they are compared.
  await services().advance(20 * minute)
  expect(await pay({ cardId: await newCard() })).toBeUndefined()
  expect((await bought()).flatMap(({ charges }) => charges)).toEqual([6750])
})

// The buyer agreed to 6750, so the first press after the rise may charge nothing. It answers with
// the old price, and the new one is put in its place; only a further press, with that price on
// view, pays it.
test('a price that was raised while one looks is shown before it is paid', async () => {
  const { choose, pay, next } = await open('single')
  await choose()
  await services().put('listing', { publicData: { currentAmount: 8000 }, price: 8000 }, 'single')
  const cardId = await newCard()
  expect(await pay({ cardId })).toContain('It was $67.50')
  expect((await bought()).flatMap(({ charges }) => charges)).toEqual([])
  // What next gives has a total only where its kind is 'pay', hence the cast.
  const { total } = next() as { total: { amount: number } }
  // The new price of the plant and the rate of 12.50 are in this sum: 8000 + 500 + 1250 = 9750,
  // where it was 6750 before.
  expect(total.amount).toBe(8000 + 500 + 1250)
  expect(await pay({ cardId })).toBeUndefined()
  expect(await bought()).toMatchObject([{ charges: [9750] }])
})

// The stock drops from enough to one between choosing and paying, so the shortage is first noticed
// by pay. The same message must then also come from the price alone.
test('where fewer are left than were chosen, the buyer reads how many', async () => {
  const { choose, pay, idle, slice, next } = await open()
  await choose('usps_priority', { quantity: 3 })
  await services().put('listing', { stock: 1 }, 'pink-princess')
  const fewer = 'Only 1 left. Please choose fewer: nothing was charged.'
  expect(await pay({ cardId: await newCard() })).toBe(fewer)
  await idle()
  expect(next()).toEqual({ kind: 'seePlant' })
  // Asking for three again fails while the price is worked out, before any payment, and so the
  // message is found in errorPreview.
  expect(await choose('ups_ground', { quantity: 3 })).toEqual({ kind: 'seePlant' })
  expect(slice().errorPreview?.message).toBe(fewer)
  // Without a quantity of three the one plant that is left suffices, and the checkout goes on.
  expect(await choose('ups_ground')).toMatchObject({ kind: 'pay' })
})

// The part of 1900 stays as it is; the plan lowers the rate from 4500 to 2999. The total thus
// falls from 6400, told as $64.00, to 4899. Even a lower price is shown before it is charged.
test('a plan that was bought on the way makes the chosen rate cheaper, and the price says so first', async () => {
  const { choose, pay, next } = await open('bare')
  expect(await choose('ups_next_day_air_saver')).toMatchObject({ total: { amount: 1900 + 4500 } })
  const plan = { membershipPlanId: 'premiumPlan', stripeCustomerId: 'cus_1' }
  await services().put('user', { privateData: plan, metadata: { verified: true } }, 'noah')
  const cardId = await newCard()
  expect(await pay({ cardId })).toContain('It was $64.00')
  // The new price may arrive after pay has answered, so it is waited for.
  await vi.waitFor(() => expect(next()).toMatchObject({ kind: 'pay', total: { amount: 1900 + 2999 } }))
  expect(await pay({ cardId })).toBeUndefined()
  expect(await bought()).toMatchObject([{ charges: [4899] }])
})

// The refused payment leaves an order behind that holds the only plant. For iris that means sold;
// for noah, who opens the checkout again, it has to mean isHeld, or he would be locked out by his
// own order.
test('a restart finds the order that holds the last plant; somebody else reads that it is sold', async () => {
  const first = await open('single')
  await first.choose()
  await first.pay({ cardId: await newCard('4000000000009995') })
  const other = await open('single', 'iris')
  expect(await other.choose()).toEqual({ kind: 'seePlant' })
  expect(other.slice().errorPreview?.message).toBe('screen:checkout:SoldMeanwhile')

  const again = await open('single')
  expect(await again.choose()).toMatchObject({ kind: 'pay', isHeld: true })
  expect(await again.pay({ cardId: await newCard() })).toBeUndefined()
  // One entry in the list: the order that was held is the one that was paid.
  expect(await bought()).toMatchObject([{ charges: [6750] }])
})

// The shopper pays straight at the server, without the app, and stops before the order is told of
// the money. This is the state an app leaves behind that ended between the charge and the
// transition.
test('money that was taken before the app ended is found at the next start, and its buyer hears of it', async () => {
  const noah = await createShopper(server.url, 'noah')
  const { intent, id } = await noah.requestPayment({ listingId: ids.listings.single })
  await noah.confirm(intent, { payment_method: await newCard() })
  const { dispatch } = await open('single')
  // Signing in is what sets off the search for such payments. Nobody has pressed anything in this
  // checkout.
  dispatch(authSucceeded())
  // The time is given since the default of one second may be too short for the search.
  await vi.waitFor(() => expect(showAlert).toHaveBeenCalledOnce(), 20_000)
  // The id is that of the order begun above: it was completed, and no other was begun beside it.
  expect(await bought()).toMatchObject([{ id, state: 'purchased', charges: [6750] }])
})

// The same state as in the test before, but here no authSucceeded is dispatched. Choosing a rate
// for the plant is enough to find the paid order, and next goes to 'bought' instead of offering to
// pay again.
test('who opens the checkout once more after the money was taken has bought the plant', async () => {
  const noah = await createShopper(server.url, 'noah')
  const { intent, id } = await noah.requestPayment({ listingId: ids.listings.single })
  await noah.confirm(intent, { payment_method: await newCard() })
  const { choose, next } = await open('single')
  await choose()
  await vi.waitFor(() => expect(next()).toEqual({ kind: 'bought' }))
  expect(await bought()).toMatchObject([{ id, state: 'purchased', charges: [6750] }])
})

// The page is answered by a plain POST, as its buttons would do. Leaving it looks the same to the
// app whether the buyer agreed or canceled, so after paymentPageLeft the app has to ask how the
// payment stands.
test.each(['pay', 'cancel'])('four payments are agreed on a page over the app: %s', async choice => {
  const { choose, dispatch, slice, listingId, idle } = await open('pay-in-4')
  await choose()
  dispatch(checkout.payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(slice().paymentPage).toBeTruthy())
  await fetch(slice().paymentPage!, { method: 'POST', body: new URLSearchParams({ choice }) })
  dispatch(checkout.paymentPageLeft(listingId))
  await idle()
  const isPaid = choice === 'pay'
  expect(slice().errorPayment?.message).toBe(isPaid ? undefined : 'The payment was canceled.')
  // A canceled page leaves the order in the list, without a charge.
  expect(await bought()).toMatchObject([{ charges: isPaid ? [20_250] : [] }])
})

// The held request stops the app in the midst of dealing with the page that was left, and the
// buyer agrees, or does not, at just that moment. The boolean says whether they do.
test.each<[string, FaultOrder & { path: string }, boolean]>([
  ['just after it was agreed on is found out about', { path: transition, skip: 1 }, true],
  ['and agreed on while another payment takes its place is paid', { path: '/api/transition-privileged' }, true],
  ['undecided can no longer take any money, and a card pays', { path: transition, skip: 1 }, false],
])('a page for four payments that is left %s', async (_, moment, isAgreed) => {
  const { choose, pay, dispatch, slice, listingId, idle, next } = await open('pay-in-4')
  await choose()
  dispatch(checkout.payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(slice().paymentPage).toBeTruthy())
  // Kept here, as agree is called again at the end, when the slice need not hold the page any
  // longer.
  const page = slice().paymentPage!
  const agree = () => fetch(page, { method: 'POST', body: new URLSearchParams({ choice: 'pay' }) })
  await services().fail({ ...moment, held: true })
  dispatch(checkout.paymentPageLeft(listingId))
  const asked = async () => (await services().requests(moment.path)).length
  // With skip: 1 the wait is for a second request on this path, without skip for the first. To go
  // on sooner would let agree come before the moment that is meant.
  await vi.waitFor(async () => expect(await asked()).toBeGreaterThan(moment.skip ?? 0))
  if (isAgreed) await agree()
  await services().release()
  await idle()
  expect(slice().errorPayment?.message).toBe(isAgreed ? undefined : 'screen:checkout:PaymentLeft')
  expect(next()?.kind).toBe(isAgreed ? 'bought' : 'pay')
  // Agreeing late, on a page that was left long ago, must change nothing: no money for an order
  // that was given up, and no second charge for one that is paid.
  await agree()
  expect((await bought()).flatMap(({ charges }) => charges)).toEqual(isAgreed ? [20_250] : [])
  if (!isAgreed) await pay({ cardId: await newCard() })
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [20_250] }])
})

// The rate goes from 12.50 to 14.00 while the page is open, so 20250 becomes 20400. The old price
// is told in the message, and no money is taken until the buyer has seen the new one.
test('a page for four payments is left after the rate has changed: the new price is shown, and paid', async () => {
  const { choose, pay, dispatch, slice, listingId, idle, next } = await open('pay-in-4')
  await choose()
  dispatch(checkout.payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(slice().paymentPage).toBeTruthy())
  await services().put('rates', { usps_priority: 14 }, 'rates')
  dispatch(checkout.paymentPageLeft(listingId))
  await vi.waitFor(() => expect(slice().errorPayment?.message).toContain('It was $202.50'))
  await idle()
  expect(next()).toMatchObject({ kind: 'pay', total: { amount: 20_400 } })
  expect(await pay({ cardId: await newCard() })).toBeUndefined()
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [20_400] }])
})

/**
 * The provider's own wording, meant for developers. The test expects PaymentLeft in its stead, so
 * this text must not reach the buyer.
 */
const message = 'The provided PaymentMethod has failed authentication. You can provide payment_method_data.'
// The last column is how many reads of the payment are answered with this body. After that the
// server tells how the payment really stands, so that another card can pay.
test.each([
  ['left', { status: 'requires_action' }, 2],
  [
    'failed at',
    {
      status: 'requires_payment_method',
      last_payment_error: { code: 'payment_intent_authentication_failure', message },
    },
    1,
  ],
])('a buyer who has %s the page of their bank reads what that means, and can pay', async (_, body, times) => {
  const { choose, pay, next } = await open('single')
  await choose()
  // The faked body answers the confirmation too, with status 200: for the app the request itself
  // has succeeded, and only the status inside tells that the buyer is not done.
  await services().fail({ path: confirm, status: 200, body })
  await services().fail({ ...read, status: 200, body, times })
  expect(await pay({ cardId: await newCard() })).toBe('screen:checkout:PaymentLeft')
  expect(next()).toMatchObject({ kind: 'pay' })
  expect(await pay({ cardId: await newCard() })).toBeUndefined()
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [6750] }])
})

// Both devices belong to the same buyer and have a price on view before either pays. The stock
// does not prevent a second order, since the first test buys three of this plant; the app has to
// look for the order itself.
test.each([0, 1])('what another device has bought is not begun once more, also after %i failures', async times => {
  const [one, two] = [await open(), await open()]
  for (const device of [one, two]) await device.choose()
  expect(await one.pay({ cardId: await newCard() })).toBeUndefined()
  if (times) {
    // While the orders cannot be read, the second device must fail rather than begin an order, as
    // it cannot know whether there is one already.
    await services().fail({ path: '*transactions/query', status: 500 })
    expect(await two.pay({ cardId: await newCard() })).toBe('screen:checkout:PaymentError')
    // The price came anew.
    await two.idle()
  }
  expect(await two.pay({ cardId: await newCard() })).toBeUndefined()
  expect(two.next()).toEqual({ kind: 'bought' })
  expect(await bought()).toMatchObject([{ state: 'purchased' }])
})

// A change from card to four payments alters how the order is paid, not which one it is. The
// single entry at the end proves that the refused order was used again.
test('after a refused card, four payments are for the same order', async () => {
  const { choose, pay, dispatch, slice, listingId, idle } = await open('pay-in-4')
  await choose()
  await pay({ cardId: await newCard('4000000000009995') })
  dispatch(checkout.payOrder(listingId, { isInFour: true }))
  await vi.waitFor(() => expect(slice().paymentPage).toBeTruthy())
  await fetch(slice().paymentPage!, { method: 'POST', body: new URLSearchParams({ choice: 'pay' }) })
  dispatch(checkout.paymentPageLeft(listingId))
  await idle()
  expect(await bought()).toMatchObject([{ state: 'purchased', charges: [20_250] }])
})

test.each([
  ['a won auction', 'order-pending-confirm'],
  ['an accepted offer', 'order-pending-confirm-offer'],
  ['an accepted offer whose payment was begun', 'order-pending-payment'],
])('%s keeps its rate, to its own address, and is paid once on two devices', async (_, name) => {
  const bookingId = ids.orders[name]!
  const { listingId, payinTotal } = (await services().data('orders')).find(({ id }) => id === bookingId)!
  // Turns the id of the listing back into its name, since open takes names.
  const plant = Object.keys(ids.listings).find(name => ids.listings[name] === listingId)!
  const total = payinTotal!.amount
  const [one, two] = [await open(plant, 'iris'), await open(plant, 'iris')]
  // These orders were begun outside the checkout and bring their own rate and address, so neither
  // is chosen here. The total has to equal the payinTotal the server holds.
  const own = { bookingId, addressTo: undefined }
  for (const device of [one, two]) expect(await device.choose(null, own)).toMatchObject({ total: { amount: total } })
  expect(await one.pay({ cardId: 'pm_iris' })).toBeUndefined()
  // The second device answers without an error too, although the first has paid; the charges below
  // show that its press took nothing.
  expect(await two.pay({ cardId: 'pm_iris' })).toBeUndefined()
  expect(two.next()).toEqual({ kind: 'bought' })
  // Looked up by id, since iris has other orders as well.
  expect((await bought('iris')).find(({ id }) => id === bookingId)).toMatchObject({ charges: [total] })
})

test('a won auction that two devices pay at the same moment is paid once, and neither hears of a failure', async () => {
  const bookingId = ids.orders['order-pending-confirm']!
  const { listingId } = (await services().data('orders')).find(({ id }) => id === bookingId)!
  const devices = [await open('single', 'iris'), await open('single', 'iris')]
  for (const device of devices) await device.choose(null, { listingId, bookingId, addressTo: undefined })
  // The later payment has taken the place of the first by the time that either is charged.
  for (const delayMs of [400, 1200]) await services().fail({ path: confirm, delayMs })
  // Both payments are started by map before either is awaited. One of them has to give way to the
  // other, and its buyer still gets undefined, which means no error.
  const answers = devices.map(device => device.pay({ cardId: 'pm_iris' }))
  expect(await Promise.all(answers)).toEqual([undefined, undefined])
  expect((await bought('iris')).find(({ id }) => id === bookingId)!.charges).toHaveLength(1)
})

test('an accepted offer that runs out while it is paid is not bought at the price of its plant instead', async () => {
  const bookingId = ids.orders['order-pending-confirm-offer']!
  const { listingId } = (await services().data('orders')).find(({ id }) => id === bookingId)!
  // With three in stock the plant could still be bought at its own price. That makes sure that
  // beginAnew comes from the offer having run out, not from a plant that is sold.
  await services().put('listing', { stock: 3 }, listingId)
  const { choose, pay, next, look } = await open('single', 'iris')
  await choose(null, { listingId, bookingId, addressTo: undefined })
  await services().fail({ path: confirm, held: true })
  const paid = pay({ cardId: 'pm_iris' })
  // The order matters: the offer may run out only once the confirmation is on its way and held,
  // and the release comes after that. Otherwise the offer would end before or after the payment,
  // not during it.
  await vi.waitFor(async () => expect(await services().requests(confirm)).toHaveLength(1))
  await control('POST', 'transition', { transactionId: bookingId, transition: 'transition/expire-payment' })
  await services().release()
  expect(await paid).toBeTruthy()
  expect(next()).toEqual({ kind: 'beginAnew' })
  // Looking once more must not fall back to the plant's ordinary price either.
  expect(await look()).toEqual({ kind: 'beginAnew' })
})

test('an offer that was accepted since the app last read it is paid at its price', async () => {
  const bookingId = ids.orders['order-negotiation']!
  const { client, dispatch, choose, pay } = await open('single', 'iris')
  // Puts the order into the app's store as it was before the seller accepted. What the app holds
  // is then out of date, and choose has to go by what the server says.
  await dispatch(runQuery(readOrder(client, bookingId)) as never)
  await control('POST', 'transition', { transactionId: bookingId, transition: 'transition/provider-accept-offer' })
  const { listingId, payinTotal } = (await services().data('orders')).find(({ id }) => id === bookingId)!
  const { amount } = payinTotal!
  expect(await choose(null, { listingId, bookingId, addressTo: undefined })).toMatchObject({ total: { amount } })
  expect(await pay({ cardId: 'pm_iris' })).toBeUndefined()
  // Filtered by plant, not by id, so that an order begun beside the offer would show up.
  const orders = (await bought('iris')).filter(order => order.listingId === listingId)
  expect(orders).toMatchObject([{ id: bookingId, charges: [amount] }])
})

test('a rate for a bid goes into the profile, beside what other devices chose', async () => {
  const { dispatch, getState, listingId } = await open('auction-running', 'iris')
  // A bid has an id of its own, where the purchases above go by the listingId. So the slice is
  // selected by this id here.
  const id = purchaseIdOf({ listingId, isAuction: true })
  const slice = () => selectPurchase(getState(), id)
  const idle = () => vi.waitFor(() => expect(slice().isLoading).toBe(false))
  dispatch(checkout.fetchShippingRates({ listingId, addressTo: home, isAuction: true }))
  await idle()
  // Another device saves its choice after this app has read the profile. Writing back the app's
  // own copy would wipe out that entry, so the new rate has to be merged into what the server
  // holds.
  await services().put('user', { protectedData: { shippingRatesByListing: { other: { id: 'ups_ground' } } } }, 'iris')
  dispatch(checkout.chooseRate(id, 'usps_priority'))
  await idle()
  expect(slice().result).toBe('success')
  expect(getState().entities.myUser.protectedData?.shippingRatesByListing).toMatchObject({
    other: { id: 'ups_ground' },
    [listingId]: { id: 'usps_priority', amount: '12.50', token: 'usps_priority', isDomesticShipping: true },
  })
})

test('who chooses another rate while the first is being saved has that one, whatever the first answers', async () => {
  const { dispatch, getState, listingId } = await open('auction-running', 'iris')
  const id = purchaseIdOf({ listingId, isAuction: true })
  const isLoading = () => selectPurchase(getState(), id).isLoading
  dispatch(checkout.fetchShippingRates({ listingId, addressTo: home, isAuction: true }))
  await vi.waitFor(() => expect(isLoading()).toBe(false))
  const save = '*update_profile*'
  await services().fail({ path: save, held: true })
  dispatch(checkout.chooseRate(id, 'usps_priority'))
  // The first save has to be under way before the second choice is made, or the two would not
  // overlap.
  await vi.waitFor(async () => expect(await services().requests(save)).toHaveLength(1))
  dispatch(checkout.chooseRate(id, 'ups_ground'))
  await services().release()
  await vi.waitFor(() => expect(isLoading()).toBe(false))
  const iris = (await services().data('users')).find(({ id }) => id === ids.users.iris)!
  // Checked at the server as well as in the slice below, since a late answer to the first save
  // could leave the two at odds.
  expect(iris.protectedData.shippingRatesByListing).toMatchObject({ [listingId]: { id: 'ups_ground' } })
  expect(selectPurchase(getState(), id).rateId).toBe('ups_ground')
})

test('a price that comes late brings back neither the old address nor its rates', async () => {
  const { choose, dispatch, slice, listingId } = await open('single')
  await choose()
  const rates = '*shipping-rates'
  await services().put('rates', { usps_priority: 14 }, 'rates')
  await services().fail({ path: rates, held: true })
  dispatch(checkout.previewOrder(listingId))
  // The first request came from choose; the second is that of the price, and is held. The new
  // address is then chosen while that price is still open.
  await vi.waitFor(async () => expect(await services().requests(rates)).toHaveLength(2))
  dispatch(checkout.fetchShippingRates({ listingId, addressTo: canada }))
  await vi.waitFor(() => expect(slice().isLoading).toBe(false))
  const abroad = slice()
  // A rate that was chosen for the old address does not carry over to the new one, so the buyer
  // has to choose again.
  expect(abroad).toMatchObject({ isDomesticShipping: false, rateId: undefined })
  await services().release()
  // That nothing changes cannot be waited for, so the late answer is given a fixed time to arrive
  // before the slice is compared.
  await new Promise(resolve => setTimeout(resolve, 500))
  expect(slice()).toEqual(abroad)
})

test.each([
  ['is there for the next purchase', 'noah', 0],
  ['takes the place of an earlier one', 'iris', 0],
  ['and cannot be is told to its buyer, who has bought all the same', 'noah', 1],
  ['and cannot be leaves the earlier one where it was', 'iris', 1],
])('a card that is to be kept %s', async (_, buyer, alerts) => {
  const { choose, pay, dispatch, getState } = await open('single', buyer)
  dispatch(authSucceeded())
  // Cleared first, so that the marks read at the end can only have been set by this test.
  await services().put('user', { publicData: { paymentMethodVerified: null } }, buyer)
  await choose()
  if (alerts) await control('POST', 'fail', { path: '*stripe_customer/*', times: 9, status: 500 })
  const saved = () => getState().entities.myUser.cardPaymentMethods?.map(card => card.stripePaymentMethodId)
  const before = saved()
  await pay({ cardId: await newCard('4000000000009995'), isKept: true })
  // A refused card is not kept, even though isKept was asked for: keeping comes after a payment
  // that went through.
  expect(saved()).toEqual(before)
  const cardId = await newCard()
  expect(await pay({ cardId, isKept: true })).toBeUndefined()
  // No payment step is open here, so that alerts tell of the refusal and the purchase.
  await vi.waitFor(() => expect(showAlert).toHaveBeenCalledTimes(2 + alerts))
  // The list holds just the new card, so an earlier one is replaced, not joined. Where keeping
  // fails it stays as it was.
  await vi.waitFor(() => expect(saved()).toEqual(alerts ? before : [cardId]))
  expect((await bought(buyer)).at(-1)).toMatchObject({ state: 'purchased', charges: [6750] })
  // Live shows ask for these.
  const marks = async () => {
    const user = (await services().data('users')).find(({ id }) => id === ids.users[buyer])!
    return [user.publicData.paymentMethodVerified, user.privateData.clientSecretSetupIntent]
  }
  await vi.waitFor(async () => expect(await marks()).toEqual(alerts ? [undefined, undefined] : [true, true]))
})

test('whoever buys on while their card is still being kept does not wait for that', async () => {
  const { choose, pay } = await open()
  await choose()
  // Never released in this test. Were the purchase to wait for the card to be kept, neither pay
  // nor the choice after it could finish.
  await services().fail({ path: '*stripe_customer/add_payment_method', held: true })
  const cardId = await newCard()
  expect(await pay({ cardId, isKept: true })).toBeUndefined()
  await choose('ups_ground')
  expect(await pay({ cardId })).toBeUndefined()
  expect(await bought()).toHaveLength(2)
})

// The second device gets undefined because the plant is bought already, with the other card. Its
// own card was never charged, so it may not push out pm_iris, and the alert says that it was not
// saved.
test('a card that has not paid, since another device did, leaves the saved one in its place', async () => {
  const [one, two] = [await open('single', 'iris'), await open('single', 'iris')]
  for (const device of [one, two]) await device.choose()
  await one.pay({ cardId: 'pm_iris' })
  expect(await two.pay({ cardId: await newCard('4000000000000341'), isKept: true })).toBeUndefined()
  const title = 'Card not saved'
  await vi.waitFor(() => expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title })))
  const [iris] = (await services().data('users')).filter(({ id }) => id === ids.users.iris)
  expect(iris?.customer?.card?.id).toBe('pm_iris')
})

test('a seller who sees to the delivery since the rate was chosen makes the plant cheaper', async () => {
  const { choose, pay, next } = await open('single')
  await choose()
  await services().put('listing', { publicData: { ownShipping: true } }, 'single')
  const cardId = await newCard()
  expect(await pay({ cardId })).toContain('It was $67.50')
  // Without the rate of 1250 the total falls from 6750 to 5500.
  await vi.waitFor(() => expect(next()).toMatchObject({ kind: 'pay', total: { amount: 5500 } }))
  expect(await pay({ cardId })).toBeUndefined()
  expect(await bought()).toMatchObject([{ charges: [5500] }])
})

// Null for the rate is enough to get a price here, while a plant that is sent with a label needs
// one chosen. The first test expects one request for a label, this one none.
test('where the seller ships, nobody chooses a rate, and no label is made', async () => {
  const { choose, pay } = await open('own-shipping')
  expect(await choose(null)).toMatchObject({ kind: 'pay', total: { amount: 2200 + 500 } })
  expect(await pay({ cardId: await newCard() })).toBeUndefined()
  expect(await services().requests('*create-shipping-transaction')).toEqual([])
})

test('an address that lacks something is told by what the services say of it', async () => {
  const { choose, slice } = await open('single')
  await choose(null, { addressTo: { ...home, street1: '' } })
  // The sentence comes from the services and is shown as it is, not swapped for one of the
  // screen:checkout texts.
  expect(slice().error?.message).toBe('The delivery address is incomplete.')
})

test('what was chosen waits for whoever lost their session, and for nobody else', async () => {
  const { choose, dispatch, slice, look } = await open('single')
  await choose()
  dispatch(deleteToken(true))
  // The rate and the address outlast the lost session, but the price does not: it has to be asked
  // for again after the next sign-in.
  expect(slice()).toMatchObject({ rateId: 'usps_priority', addressTo: home, preview: null })
  dispatch(updateRecords({ myUser: () => ({ id: ids.users.noah! }) }))
  dispatch(authSucceeded())
  expect(await look()).toMatchObject({ kind: 'pay' })
  dispatch(deleteToken(true))
  // Twice, as when two answers tell it.
  dispatch(deleteToken(true))
  dispatch(updateRecords({ myUser: () => ({ id: ids.users.iris! }) }))
  // With her record already, before any form begins with what it finds.
  expect(slice()).toEqual(checkout.noCheckout)
})

test('a coupon holds or not; one that is dropped while it is checked comes to nothing', async () => {
  const { choose, dispatch, slice, idle, listingId } = await open('single')
  await choose()
  // Waits for both steps of checkCoupon: first the answer about the code, then the price that
  // follows from it. To look after the first alone could catch the old price.
  const check = async (code: string) => {
    dispatch(checkout.verifyDiscountCode(listingId, code))
    await vi.waitFor(() => expect(slice().isLoadingVerifyDiscountCode).toBe(false))
    await idle()
    return slice().errorVerifyDiscountCode?.message
  }
  expect(await check('AUTUMN')).toBe('screen:checkout:InvalidDiscountCode')
  await control('POST', 'fail', { path: '*get-coupon-discount', drop: 'before' })
  expect(await check('SPRING')).toBe('screen:checkout:NoAnswer')
  expect(await check('SPRING')).toBeUndefined()
  expect(slice()).toMatchObject({ discount: { code: 'SPRING', percentage: 10 }, resultPreview: 'success' })

  await control('POST', 'fail', { path: '*get-coupon-discount', held: true })
  dispatch(checkout.verifyDiscountCode(listingId, 'SPRING'))
  // The fourth request: AUTUMN, SPRING with its answer dropped, SPRING that held, and this one.
  // The coupon is dropped only once the check has reached the server.
  await vi.waitFor(async () => expect(await services().requests('*get-coupon-discount')).toHaveLength(4))
  dispatch(checkout.resetDiscountCode(listingId))
  await control('POST', 'release')
  await idle()
  // The released answer would bring back 10 percent off. Resetting has replaced that check, and
  // has still asked for a price without the coupon.
  expect(slice()).toMatchObject({ discount: null, isLoadingVerifyDiscountCode: false, resultPreview: 'success' })
})

test('offline says so, and keeps all that was chosen', async () => {
  const { choose, pay, slice, next } = await open('single')
  await choose()
  await control('POST', 'fail', { path: '*', times: 20, drop: 'before' })
  // The id of a card is written out, since newCard would ask the very server whose requests are
  // now dropped. As the first request is lost already, the app can say for certain that nothing
  // was charged.
  expect(await pay({ cardId: 'pm_iris' })).toBe('screen:checkout:NotCharged')
  expect(slice()).toMatchObject({ rateId: 'usps_priority', addressTo: home })
  expect(next()).toMatchObject({ kind: 'pay' })
})
