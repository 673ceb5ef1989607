// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { askProvider, createShopper } from '../../../services/shopper.ts'
import { testServer } from '../../../services/testServer.ts'
import { openCheckout } from '../buying/testCheckout.ts'
import { pointTo } from '../testApp.ts'

vi.mock('../../device/alert')
vi.mock('../../device/lifecycle/retryLater', () => ({
  retryLater: (_ms: number, work: () => void) => setTimeout(work, 50),
}))

const server = testServer()
let control: ReturnType<typeof controlOf>
const initiate = '/api/initiate-privileged'
let listingId: string

beforeEach(async () => {
  pointTo(server.url)
  control = controlOf(server.url)
  // There are several of it.
  listingId = (await control.names()).listings['pink-princess']!
})

const open = () => openCheckout(server.url, listingId, 'noah')
const newCard = async () =>
  (await askProvider(server.url, 'payment_methods', { type: 'card', 'card[number]': '4242424242424242' })).id
const charges = async () => (await control.boughtBy('noah')).flatMap(order => order.charges)

test.each([0, 1])('of two orders that were begun for one plant, the paid one is the purchase: %i', async paid => {
  const noah = await createShopper(server.url, 'noah')
  const begun = [await noah.requestPayment({ listingId }), await noah.requestPayment({ listingId })]
  await noah.confirm(begun[paid]!.intent, { payment_method: await newCard() })
  const { choose, next } = await open()
  await choose()
  await vi.waitFor(() => expect(next()).toEqual({ kind: 'bought' }))
  const orders = await control.boughtBy('noah')
  expect(orders.find(({ id }) => id === begun[paid]!.id)).toMatchObject({ state: 'purchased', charges: [6750] })
  expect(await charges()).toEqual([6750])
})

test('a page for four payments that another device left open takes no money once a card has paid', async () => {
  const noah = await createShopper(server.url, 'noah')
  await noah.requestPayment({ listingId })
  const inFour = await noah.requestPayment({ listingId, transition: 'request-payment-sync' })
  const klarna = { 'payment_method_data[type]': 'klarna', return_url: server.url }
  const { next_action: page } = await noah.confirm(inFour.intent, klarna)
  const { choose, pay } = await open()
  await choose()
  await pay({ cardId: await newCard() })
  await fetch(page!.redirect_to_url.url, { method: 'POST', body: new URLSearchParams({ choice: 'pay' }) })
  expect(await charges()).toHaveLength(1)
})

test('what was bought on another device while one looked at its price is not paid again', async () => {
  const [one, other] = [await open(), await open()]
  await one.choose()
  await other.choose()
  await other.pay({ cardId: await newCard() })
  await one.pay({ cardId: await newCard() })
  expect(one.next()).toEqual({ kind: 'bought' })
  expect(await charges()).toHaveLength(1)
  // Whoever wants one more looks at its price anew.
  await one.choose()
  await one.pay({ cardId: await newCard() })
  expect(await charges()).toHaveLength(2)
})

test('who bought one on another device is asked before three more are bought here', async () => {
  await control.put('listing', { stock: 5 }, 'pink-princess')
  const [one, other] = [await open(), await open()]
  await one.choose('usps_priority', { quantity: 3 })
  const { id: refused } = await askProvider(server.url, 'payment_methods', {
    type: 'card',
    'card[number]': '4000000000009995',
  })
  await one.pay({ cardId: refused })
  await other.choose()
  await other.pay({ cardId: await newCard() })
  expect(await one.pay({ cardId: await newCard() })).toContain(
    'just bought 1 of this plant on another device, for $67.50. Go on only if you want more.',
  )
  await one.idle()
  expect(await charges()).toEqual([6750])
  expect(one.next()).toMatchObject({ kind: 'pay', total: { amount: 17_750 } })
  expect(await one.pay({ cardId: await newCard() })).toBeUndefined()
  expect(await charges()).toEqual(expect.arrayContaining([6750, 17_750]))
})

test('who bought the last one on another device, by another rate, is offered no more of it', async () => {
  await control.put('listing', { stock: 1 }, 'pink-princess')
  const [one, other] = [await open(), await open()]
  await one.choose()
  await other.choose('ups_ground')
  await other.pay({ cardId: await newCard() })
  expect(await one.pay({ cardId: await newCard() })).toBe(
    'You have just bought 1 of this plant on another device, for $77.00.',
  )
  await one.idle()
  expect(one.next()).toEqual({ kind: 'seePlant' })
  // Nor was anybody else quicker where the price only comes now.
  const third = await open()
  expect(await third.choose()).toEqual({ kind: 'seePlant' })
  expect(third.slice().errorPreview?.message).toContain('You have just bought 1 of this plant on another device')
})

test.each([1, 5])('two devices that pay at the same moment pay one order; there are %i', async stock => {
  await control.put('listing', { stock }, 'pink-princess')
  const devices = [await open(), await open()]
  for (const { choose } of devices) await choose()
  await control.fail({ path: initiate, held: true, times: 2 })
  const paid = devices.map(async ({ pay }) => pay({ cardId: await newCard() }))
  await vi.waitFor(async () => expect(await control.requests(initiate)).toHaveLength(4))
  await control.release()
  expect(await Promise.all(paid)).toEqual([undefined, undefined])
  expect(devices.map(({ next }) => next())).toEqual([{ kind: 'bought' }, { kind: 'bought' }])
  expect(await charges()).toHaveLength(1)
})
