// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { stateOf } from '../../../services/orders/process.ts'
import { createShopper, home } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { showAlert } from '../../device/alert'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import type { SavedRate } from '../../domain/buying/shippingRates.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { type Offer, offerForm, placeOffer } from '../../store/buying/offers.ts'
import { acceptOffer, selectOrderPage } from '../../store/orders/orders.ts'
import { runQuery } from '../../store/query.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { openApp, pointTo } from '../testApp.ts'
import { offersWatcher } from './offers.ts'

// Mocked, so that each alert is kept as a call, which refusals() and the checks of lastCall read.
vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))

const server = testServer()
const { control } = server
/**
 * Filled only before each test. The tables of test.each are built while the file loads, so they
 * have to hold names such as 'order-offer-4-days' and look up the id inside the test.
 */
let ids: Record<'users' | 'listings' | 'orders', Record<string, string>>

beforeEach(async () => {
  // The checks count alerts or take the last one, so those of an earlier test have to be gone.
  vi.clearAllMocks()
  pointTo(server.url)
  ids = await control('GET', 'names')
})

/**
 * Amounts are kept in cents: dollars(30) gives 3000, and negotiations() divides by 100 again to
 * write 'initiate 30'.
 */
const dollars = (amount: number) => ({ amount: amount * 100, currency: 'USD' })

/** The app of one side of a negotiation. */
async function open(username: string, partner: string, role: TxRole, listingId = ids.listings['pink-princess']!) {
  // Every call opens an app with a store of its own, so two calls with the same username play two
  // devices of one person, each with its own idea of the order.
  const { dispatch, getState, client } = await openApp(server.url, username, [offersWatcher])
  const partnerId = ids.users[partner]!
  const offer = async (amount: number, message = '', more: Partial<Offer> = {}) => {
    // The defaults are those of a first offer. Whoever answers in a running negotiation passes
    // isInitiated: true through more, which is spread last and so wins.
    const request = placeOffer({
      offerAmount: dollars(amount),
      message,
      listingId,
      senderId: ids.users[username]!,
      recipientId: partnerId,
      transitionRole: role,
      isInitiated: false,
      isInitiatedForAuction: false,
      ...more,
    })
    dispatch(request)
    const save = () => selectSubmission(offerForm(request.payload))(getState())
    // The outcome lies in the store, under the form that belongs to this payload. Once loading has
    // ended, the key of the error is handed back, or undefined where the offer went through.
    await vi.waitFor(() => expect(save().isLoading).toBe(false))
    return save().error?.message
  }
  /** As the chat does when it is opened. */
  const look = (id: string) => dispatch(runQuery(readOrder(client, id)) as never)
  /** Whoever accepts sees the price that the app knows. */
  const accept = async (id: string) => {
    const page = () => selectOrderPage(id)(getState())
    // The price is the one from this app's last read of the order. That it can be out of date is
    // what several tests rely on; with no price at all, endOffer answers OfferChanged.
    dispatch(acceptOffer(id, getStandingOffer(getState().entities.bookings[id])?.price))
    await vi.waitFor(() => expect(page().isLoadingOffer).toBe(false))
    return page().errorOnOffer?.message
  }
  /** Chooses how the plant is to be sent. */
  const choose = async (rate: Partial<SavedRate>) => {
    const protectedData = { shippingRatesByListing: { [listingId]: rate } }
    // Two steps: the server gets the rate, then the app reads the profile. A test that does only
    // the first plays another device, whose choice this app has not heard of.
    await controlOf(server.url).put('user', { protectedData }, username)
    await dispatch(runQuery(fetchMyUser(client)) as never)
  }
  return { offer, accept, look, choose }
}

/** What was said of offers that could not be accepted. */
const refusals = () =>
  vi.mocked(showAlert).mock.calls.filter(([{ title }]) => title === t('screen:listing:AcceptOffer'))

/** What two people have said to each other about plants. */
async function negotiations(buyer = 'noah') {
  const services = controlOf(server.url)
  // Read from the server's own data and not from an app's store, so that the checks see what was
  // really kept, whatever the apps believe.
  const [orders, messages] = await Promise.all([services.data('orders'), services.data('messages')])
  return orders
    .filter(({ customerId }) => customerId === ids.users[buyer])
    .map(order => {
      const history = (order.protectedData.offerHistory ?? []) as { action: string; amount: { amount: number } }[]
      const said = messages.filter(({ orderId }) => orderId === order.id).map(({ content }) => content)
      return {
        id: order.id,
        state: stateOf(order),
        offers: history.map(({ action, amount }) => `${action} ${amount.amount / 100}`),
        said,
      }
    })
}

const make = '/api/make-offer'
const send = '*messages/send'
const look = '*transactions/query'

// With drop: 'after' the request takes effect and only its answer is lost. In those rows skip: 1
// lets the look before it through, so that the one that fails is the look afterwards, which would
// have shown that it worked.
test.each<[string, ...FaultOrder[]]>([
  ['nobody could look for an earlier one', { path: look, status: 503 }],
  ['it was refused', { path: make, status: 500 }],
  ['it got lost on its way', { path: make, drop: 'before' }],
  [
    'it was made without telling, and nobody could look',
    { path: make, drop: 'after' },
    { path: look, skip: 1, status: 503 },
  ],
  ['its message was refused', { path: send, status: 500 }],
  ['its message got lost on its way', { path: send, drop: 'before' }],
  [
    'its message was sent without telling, and nobody could look',
    { path: send, drop: 'after' },
    { path: look, skip: 1, status: 503 },
  ],
])('an offer is made once with its message, also if %s at first', async (_, ...faults) => {
  const noah = await open('noah', 'rowan', 'customer')
  for (const fault of faults) await control('POST', 'fail', fault)
  // The phone number is there to be masked: what the server keeps, checked below, has
  // _contact_mask_ in its place.
  const message = 'For my window, call me 415-555-1234'
  expect(await noah.offer(30, message)).toMatch(/^screen:checkout:/)
  expect(await noah.offer(30, message)).toBeUndefined()
  // Arrays have to match in length too, so a second order, offer or message left by the second
  // press would fail here.
  expect(await negotiations()).toMatchObject([
    { state: 'negotiation', offers: ['initiate 30'], said: ['For my window, call me _contact_mask_'] },
  ])
})

test.each([make, send])('where only the answer of %s gets lost, one press is enough', async path => {
  const noah = await open('noah', 'rowan', 'customer')
  await control('POST', 'fail', { path, drop: 'after' })
  // Neither press is awaited before the next, so the second comes while the first is still under
  // way. Both wait on the same submission and have to end without an error.
  const presses = [noah.offer(30, 'For my window'), noah.offer(30, 'For my window')]
  expect(await Promise.all(presses)).toEqual([undefined, undefined])
  expect(await negotiations()).toMatchObject([{ offers: ['initiate 30'], said: ['For my window'] }])
})

test('the same price to another address, or by another rate, is another offer; the same once more is none', async () => {
  const noah = await open('noah', 'rowan', 'customer')
  const there = { ...home, street1: '9 New Street' }
  const post = { id: 'usps_priority', amount: '12.50' }
  // Each entry differs from the one before in one respect: the second has another address, the
  // third another rate. The price stays at 30 throughout.
  const parcels = [
    { ...post, shippingAddressTo: home },
    { ...post, shippingAddressTo: there },
    { id: 'ups_ground', amount: '22.00', shippingAddressTo: there },
  ]
  const offers = ['initiate 30', 'update 30', 'update 30']
  for (const [place, rate] of parcels.entries()) {
    await noah.choose(rate)
    for (const _ of ['first', 'again']) expect(await noah.offer(30)).toBeUndefined()
    // Each parcel is offered twice but may add one entry only: at place 1, after four presses, the
    // history has to be 'initiate 30', 'update 30'.
    expect(await negotiations()).toMatchObject([{ offers: offers.slice(0, place + 1) }])
    const order = (await controlOf(server.url).data('orders')).find(({ customerId }) => customerId === ids.users.noah)!
    const { id, ...kept } = rate
    expect(order.protectedData).toMatchObject({ shippingRateId: id, shippingAddressTo: kept.shippingAddressTo })
  }
})

test('no offer goes out at a rate that another device has chosen since its price was shown', async () => {
  const noah = await open('noah', 'rowan', 'customer')
  const rate = { id: 'usps_priority', amount: '12.50', shippingAddressTo: home }
  await noah.choose(rate)
  const listingId = ids.listings['pink-princess']!
  const other = { id: 'ups_ground', amount: '22.00', shippingAddressTo: home }
  // Changed on the server alone: the app still shows usps_priority at 12.50 when the offer is
  // pressed.
  await controlOf(server.url).put('user', { protectedData: { shippingRatesByListing: { [listingId]: other } } }, 'noah')
  expect(await noah.offer(30)).toBe('screen:checkout:ShippingChanged')
  expect(await negotiations()).toEqual([])
  // The refused try has read the profile anew, as isRateAsShown does. Now ups_ground is compared
  // with ups_ground, and the same press goes through.
  expect(await noah.offer(30)).toBeUndefined()
})

test('where the seller ships, the same offer once more is none either', async () => {
  await control('POST', 'put', { kind: 'listing', id: 'pink-princess', values: { publicData: { ownShipping: true } } })
  const noah = await open('noah', 'rowan', 'customer')
  // This rate has no amount, so the second press has to be recognized as the same offer without
  // one.
  await noah.choose({ id: 'ownShipping', shippingAddressTo: home })
  for (const _ of ['first', 'again']) expect(await noah.offer(30)).toBeUndefined()
  expect(await negotiations()).toMatchObject([{ offers: ['initiate 30'] }])
})

test('two people name prices in one negotiation until one of them agrees', async () => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  await noah.offer(30)
  await noah.offer(32, '', { isInitiated: true })
  await rowan.offer(40, '', { isInitiated: true })
  await noah.offer(35, '', { isInitiated: true })
  const [{ id } = { id: '' }] = await negotiations()
  await rowan.look(id)
  // The acceptance is made and only its answer gets lost. endOffer then reads the order again,
  // finds it agreed and ends without an error.
  await control('POST', 'fail', { path: '/api/accept-offer', drop: 'after' })
  expect(await rowan.accept(id)).toBeUndefined()
  // On another device, too.
  expect(await rowan.accept(id)).toBeUndefined()
  // A side that changes its own price makes an 'update' (30 to 32), one that answers the other's
  // price a 'counter' (32 to 40, 40 to 35). Though accepted twice, 'accept 35' may stand there
  // only once.
  const offers = ['initiate 30', 'update 32', 'counter 40', 'counter 35', 'accept 35']
  expect(await negotiations()).toMatchObject([{ state: 'pending-confirm-offer', offers }])
  expect(refusals()).toEqual([])
})

test('who accepts on two devices at once is told on both that it is done', async () => {
  const id = ids.orders['order-offer-4-days']!
  const devices = [await open('fern', 'iris', 'provider'), await open('fern', 'iris', 'provider')]
  for (const { look } of devices) await look(id)
  const { fail, requests, release } = controlOf(server.url)
  const path = '/api/accept-offer'
  // Both requests are held until release, so both devices have passed endOffer's first look while
  // the order was still open. Without that, the second could find it agreed and never ask.
  await fail({ path, held: true, times: 2 })
  const answers = Promise.all(devices.map(({ accept }) => accept(id)))
  await vi.waitFor(async () => expect(await requests(path)).toHaveLength(2))
  await release()
  expect(await answers).toEqual([undefined, undefined])
  // Proves that the two did collide: one request was refused with 409, yet its app reports no
  // error, because the order turns out to be agreed when it is read again.
  expect((await requests(path)).map(({ status }) => status)).toContain(409)
})

test('whoever names another price begins no second sale', async () => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  // What was begun has come to its end meanwhile.
  expect(await noah.offer(28, '', { isInitiated: true })).toBe('screen:checkout:NegotiationOver')
  // An answer to a negotiation that is no longer there must not begin a new one in its place.
  expect(await negotiations()).toEqual([])
  await noah.offer(30)
  const [{ id } = { id: '' }] = await negotiations()
  await rowan.look(id)
  expect(await rowan.accept(id)).toBeUndefined()
  const buyer = await createShopper(server.url, 'noah')
  // The first round, undefined, is the order just accepted. Each later one moves it a payment step
  // further, and the same three offers are tried again.
  for (const transition of [undefined, 'request-offer-payment', 'request-payment', 'request-payment-sync']) {
    if (transition) expect(await buyer.requestPayment({ id, transition })).toMatchObject({ status: 200 })
    for (const [person, isInitiated] of [
      [noah, true],
      [noah, false],
      [rowan, true],
    ] as const)
      expect(await person.offer(25, 'Or this?', { isInitiated })).toBe('screen:checkout:OfferAccepted')
  }
  // Twelve more offers, three in each of four rounds, have left neither a price nor their 'Or
  // this?' behind.
  expect(await negotiations()).toMatchObject([{ offers: ['initiate 30', 'accept 30'], said: [] }])
})

test('nobody agrees to a price that they have not seen', async () => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  await noah.offer(30)
  await rowan.offer(40, '', { isInitiated: true })
  const [{ id } = { id: '' }] = await negotiations()
  await noah.look(id)
  await rowan.offer(49, '', { isInitiated: true })
  // Noah's app still has 40, while the order that endOffer reads stands at 49, so nothing is sent.
  expect(await noah.accept(id)).toBe('screen:checkout:OfferChanged')
  expect(refusals()).toHaveLength(1)
  // The refused try has brought the order in the store up to date, so this press agrees to 49,
  // which the app now shows.
  expect(await noah.accept(id)).toBeUndefined()
  expect(await negotiations()).toMatchObject([{ offers: ['initiate 30', 'counter 40', 'update 49', 'accept 49'] }])

  const priceless = ids.orders['order-offer-4-days']!
  // Without line items no price can be read from the offer, so accept passes none on, and endOffer
  // refuses before it compares anything.
  await controlOf(server.url).put('order', { lineItems: [] }, priceless)
  const fern = await open('fern', 'iris', 'provider')
  await fern.look(priceless)
  expect(await fern.accept(priceless)).toBe('screen:checkout:OfferChanged')
})

test.each([
  ['seller', 1, 'write to the buyer'],
  ['buyer', 60, 'Nothing is charged until you pay'],
])('a %s hears of the price agreed to where the offer changed under way', async (side, other, wayOut) => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  await noah.offer(30)
  // In both rows the standing offer is 40 and comes from the side that does not accept: from rowan
  // where the buyer accepts, from noah where the seller does.
  if (side === 'buyer') await rowan.offer(40, '', { isInitiated: true })
  else await noah.offer(40, '', { isInitiated: true })
  const [accepting, naming] = side === 'buyer' ? [noah, rowan] : [rowan, noah]
  const [{ id } = { id: '' }] = await negotiations()
  await accepting.look(id)
  const { fail, requests, release } = controlOf(server.url)
  const path = '/api/accept-offer'
  await fail({ path, held: true })
  const accepted = accepting.accept(id)
  // Only when the request has arrived is endOffer past its comparison of prices. A change made any
  // sooner would end as OfferChanged and not as an acceptance at another price.
  await vi.waitFor(async () => expect(await requests(path)).toHaveLength(1))
  expect(await naming.offer(other, '', { isInitiated: true })).toBeUndefined()
  await release()
  expect(await accepted).toBeUndefined()
  // The acceptance itself succeeds, then tellOtherPrice compares. In the seller's row 100 cents
  // were agreed to and 4000 expected, which gives 'Accepted at $1.00, not at $40.00'.
  const told = { title: `Accepted at $${other}.00, not at $40.00`, message: expect.stringContaining(wayOut) }
  expect(vi.mocked(showAlert).mock.lastCall).toMatchObject([told])
})

test.each([
  ['agreed to', undefined],
  ['agreed to, and its buyer paid', 'force-payment'],
])('who accepts what another device has %s hears at which price', async (_, payment) => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  const otherDevice = await open('rowan', 'noah', 'provider')
  await noah.offer(40)
  const [{ id } = { id: '' }] = await negotiations()
  await rowan.look(id)
  await noah.offer(1, '', { isInitiated: true })
  await otherDevice.look(id)
  await otherDevice.accept(id)
  // The order has then moved beyond the mere agreement, and still has to count as agreed.
  if (payment) await control('POST', 'transition', { transactionId: id, transition: `transition/${payment}` })
  // Not refused as OfferChanged: for an order that is agreed already endOffer skips the
  // comparison, and tellOtherPrice sets the agreed 1 against the 40 that this device still has.
  expect(await rowan.accept(id)).toBeUndefined()
  expect(vi.mocked(showAlert).mock.lastCall).toMatchObject([{ title: 'Accepted at $1.00, not at $40.00' }])
})

test('whose acceptance got no answer hears of another price once the order can be read, without a second press', async () => {
  const [noah, rowan] = [await open('noah', 'rowan', 'customer'), await open('rowan', 'noah', 'provider')]
  await noah.offer(40)
  const [{ id } = { id: '' }] = await negotiations()
  await rowan.look(id)
  const { fail, mend, requests, release } = controlOf(server.url)
  const path = '/api/accept-offer'
  await fail({ path, held: true, drop: 'after' })
  const accepted = rowan.accept(id)
  await vi.waitFor(async () => expect(await requests(path)).toHaveLength(1))
  await noah.offer(1, '', { isInitiated: true })
  // Set only after the acceptance has arrived, since endOffer's first look has to succeed. From
  // here no read can show whether it was heard, which leaves NoAnswer as the result.
  await fail({ path: '*transactions/show', status: 503, times: 99 })
  await release()
  expect(await accepted).toBe('screen:checkout:NoAnswer')
  // hearOfUnanswered has gone on reading the order meanwhile, as a 503 does not end its loop. The
  // first read that succeeds now brings the alert, hence the waiting below.
  await mend()
  const title = 'Accepted at $1.00, not at $40.00'
  await vi.waitFor(() => expect(vi.mocked(showAlert).mock.lastCall).toMatchObject([{ title }]))
})

test.each([
  ['order-offer-4-days', 1, undefined],
  ['order-offer-4-days', 0, 'screen:checkout:NoneLeft'],
  ['order-offer-6-days', 1, 'screen:checkout:OfferExpired'],
])('the seller accepts %s with %i in stock: %s', async (name, stock, error) => {
  const order = (await controlOf(server.url).data('orders')).find(({ id }) => id === ids.orders[name])!
  // With a stock of 0 the acceptance is refused for want of stock. As fern is the provider,
  // endOffer turns that into NoneLeft in place of the message meant for buyers.
  await controlOf(server.url).put('listing', { stock }, order.listingId)
  const fern = await open('fern', 'iris', 'provider')
  await fern.look(order.id)
  expect(await fern.accept(order.id)).toBe(error)
})

test('after an auction under its reserve, its seller goes on with an offer', async () => {
  const rowan = await open('rowan', 'iris', 'provider', ids.listings['auction-under-reserve'])
  expect(
    await rowan.offer(60, 'It is yours for this', { isInitiated: true, isInitiatedForAuction: true }),
  ).toBeUndefined()
  // Found by the id that the order had since the auction: the offer goes on in that same order,
  // and its history begins there with 'initiate 60'.
  const order = (await negotiations('iris')).find(({ id }) => id === ids.orders['order-pending-reserve-confirm'])
  expect(order).toMatchObject({ state: 'negotiation', offers: ['initiate 60'] })
  expect(order!.said).toContain('It is yours for this')
})

test('the seller of an auction whose bid was accepted on another device reads that it is over', async () => {
  const rowan = await open('rowan', 'iris', 'provider', ids.listings['auction-under-reserve'])
  const transactionId = ids.orders['order-pending-reserve-confirm']
  // Made directly on the server, so rowan's app has not heard of it when it sends the offer.
  await control('POST', 'transition', { transactionId, transition: 'transition/accept-reserve-bid' })
  expect(await rowan.offer(60, '', { isInitiated: true, isInitiatedForAuction: true })).toBe(
    'screen:checkout:OrderMovedOn',
  )
})
