// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { canada, createShopper, home } from './shopper.ts'
import type { TestDocument } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server

/**
 * Ids by their seed names, read before each test. The test of buying in a show reads `listings`
 * again, as the plants it adds are missing here.
 */
let listings: Record<string, string>
let orders: Record<string, string>
let users: Record<string, string>
beforeEach(async () => {
  ;({ listings, orders, users } = await control('GET', 'names'))
})

const domestic = ['ups_next_day_air_saver 45.00', 'ups_ground 22.00', 'usps_priority 12.50']
/**
 * Members differ in the next-day rate only: 29.99 instead of 45.00.
 */
const forMembers = ['ups_next_day_air_saver 29.99', ...domestic.slice(1)]
// The columns are the case, the listing, changes to the home address, the buyer, the rates in
// order and the flags. A plan on either side is enough for the member rate: Rowan buys with one,
// and `pink-princess` gets it for Noah, who has none.
test.each<[string, string, object, string, string[], object]>([
  ['a box at home', 'bare', {}, 'noah', domestic, { noPromo: false, hasNoFlatRates: false, isDomesticShipping: true }],
  ['a box to a member', 'bare', {}, 'rowan', forMembers, {}],
  ['a box from a member', 'pink-princess', {}, 'noah', forMembers, {}],
  ['a large box', 'large-box', {}, 'noah', ['ups_ground 38.00', 'usps_priority 26.00'], { noPromo: true }],
  [
    'a box to Alaska',
    'pink-princess',
    { state: 'AK' },
    'noah',
    ['ups_2nd_day_air 59.00', 'usps_priority 19.50'],
    { hasNoFlatRates: true },
  ],
  ['a box to a PO box', 'pink-princess', { street1: 'P.O. Box 12' }, 'noah', ['usps_priority 12.50'], {}],
  ['a box abroad', 'pink-princess', canada, 'noah', ['ups_export 45.00'], { isDomesticShipping: false }],
  ['nothing for who brings it', 'own-shipping', {}, 'noah', [], { ownShipping: true }],
  [
    'a box abroad of who brings it at home',
    'own-shipping',
    canada,
    'noah',
    ['ups_export 45.00'],
    { ownShipping: true },
  ],
])('the rates for %s', async (_, name, to, by, expected, flags) => {
  const { ask } = await createShopper(server.url, by)
  const { data } = await ask('shipping-rates', {
    listingId: listings[name],
    addressTo: { ...home, ...to },
    quantity: 1,
  })
  const { rates, ...rest } = data as { rates: { object_id: string; amount: string }[] }
  // One text a rate, so the comparison covers id, price and order, and that no rate is left over.
  expect(rates.map(({ object_id, amount }) => `${object_id} ${amount}`)).toEqual(expected)
  expect(rest).toMatchObject(flags)
})

test('a test may set the price of a rate, and who saw the old one is told', async () => {
  const noah = await createShopper(server.url, 'noah')
  await control('POST', 'put', { kind: 'rates', values: { usps_priority: 14 } })
  // The first request names no amount and is refused; the second names the new 14 and passes. Its
  // 6900 cents are 5500 for the plant and 1400 for the rate.
  expect((await noah.requestPayment({ listingId: listings.single })).status).toBe(409)
  expect((await noah.requestPayment({ listingId: listings.single, amount: 14 })).attributes.payinTotal.amount).toBe(
    6900,
  )
})

test('a paid order gets one label, unless its seller ships', async () => {
  const [iris, fern] = [await createShopper(server.url, 'iris'), await createShopper(server.url, 'fern')]
  // Gives the URL of the label or, on a refusal, the message, so both outcomes compare as plain
  // values.
  const label = async ({ ask }: typeof iris, name: string) => {
    const { data, message } = await ask('create-shipping-transaction', { transactionId: orders[name] })
    return message ?? (data as TestDocument).data.attributes.metadata.shippingTransaction.label_url
  }
  const url = await label(iris, 'order-purchased')
  // The seller asks after the buyer and gets the same URL, so no second label was made.
  expect(await label(fern, 'order-purchased')).toBe(url)
  expect(await (await fetch(url)).text()).toContain('Iris Bennett')
  for (const name of ['order-own-shipping', 'order-canceled', 'order-pending-payment'])
    expect(await label(iris, name)).toBe('shipping-label-unavailable')
  expect(await label(await createShopper(server.url, 'noah'), 'order-purchased')).toBe('Forbidden.')
})

test('who buys in a show pays the chosen rate once; further small plants come along for $3', async () => {
  const noah = await createShopper(server.url, 'noah')
  const plant = (id: string, publicData: object) => ({
    kind: 'listing',
    id,
    values: { author: 'holly', price: 2000, publicData },
  })
  await control('POST', 'put', [plant('brought', { ownShipping: true }), plant('paid', { ownPlatformShipping: true })])
  ;({ listings } = await control('GET', 'names'))
  const buy = async (name: string, amount: string) => {
    const listingId = listings[name]
    const rate = name === 'brought' ? null : undefined
    // Ties the purchases to one show, so that each call of `buy` starts from what Noah has paid in
    // it before. The calls below therefore depend on their order.
    const kept = { liveId: listings['show-on-air'] }
    const { id, intent, ...order } = await noah.requestPayment({
      listingId,
      amount,
      rate,
      more: { isLive: true },
      kept,
    })
    // A refused request ends here, before any payment, so it does not count for the ones that
    // follow.
    if (order.message) return order.message
    await noah.confirm(intent)
    await noah.take(id, 'confirm-payment')
    const { payinTotal, protectedData } = order.attributes
    return [payinTotal.amount, protectedData.shippingFlatRate]
  }
  // Where the host pays, nothing has been paid that others could come along with.
  expect(await buy('brought', '0')).toEqual([2000, undefined])
  // The host bears this rate: it is recorded on the order, but Noah pays only the 2000.
  expect(await buy('paid', '12.50')).toEqual([2000, '12.50'])
  // Noah has paid no shipping yet, so 3 is refused and this plant takes the full rate: 2000 + 1250
  // = 3250. The next small one adds 300 to its 2000, while the large one pays 1250 again on top of
  // 6000.
  expect(await buy('live-small', '3')).toBe('shipping-rate-changed')
  expect(await buy('live-small', '12.50')).toEqual([3250, '12.50'])
  expect(await buy('live-small-2', '3')).toEqual([2300, '3.00'])
  expect(await buy('paid', '3')).toEqual([2000, '3.00'])
  expect(await buy('live-large', '12.50')).toEqual([7250, '12.50'])

  const { data } = await noah.ask('shipping-rates-from-user', { userId: users.holly, addressTo: home })
  expect(data).toMatchObject({ rates: [{ amount: '29.99' }, {}, {}], shippingAddressFrom: { city: 'Miami' } })
  // Basil has an address in the seed but no payout, and so no `shippingAddressFrom`.
  expect(await noah.ask('shipping-rates-from-user', { userId: users.basil, addressTo: home })).toMatchObject({
    status: 409,
  })
})

test('a show’s purchases are one bill, and its host gets all labels in one mail', async () => {
  const [iris, holly] = [await createShopper(server.url, 'iris'), await createShopper(server.url, 'holly')]
  const sale = { liveId: listings['show-replay'], customerId: users.iris, providerId: users.holly }
  const billOf = async ({ ask }: typeof iris, name: string) => {
    const { status, data } = await ask('fetch-live-tx-line-items', { ...sale, listingId: listings[name] })
    if (status !== 200) return status
    const { liveTitle, lineItems, payinTotal, payoutTotal } = data as Record<string, { amount: number }> & {
      lineItems: { code: string; lineTotal: { amount: number } }[]
    }
    const lines = lineItems.map(({ code, lineTotal }) => `${code.replace('line-item/', '')} ${lineTotal.amount}`)
    return [liveTitle, ...lines, payinTotal!.amount, payoutTotal!.amount]
  }
  // The buyer pays 2000 + 2000 + 1550 = 5550; the host gets 4000 - 1000 = 3000, since the shipping
  // does not go to her.
  const sums = ['provider-commission -1000', 'shipping-fee 1550', 5550, 3000]
  // The listing asked for is the `units` line and the other plant an extra one, so asking for
  // either changes only the name in between.
  const bill = (other: string) => ['Repotting hour', 'units 2000', `extra-units::Monstera ${other} 🌱 2000`, ...sums]
  expect(await billOf(iris, 'replay-small')).toEqual(bill('Siltepecana'))
  expect(await billOf(holly, 'replay-small-2')).toEqual(bill('Adansonii'))
  expect(await billOf(await createShopper(server.url, 'noah'), 'replay-small')).toBe(403)

  const mail = (by: typeof iris, liveId = sale.liveId) =>
    by.ask('live-stream-shipping-email', { liveId, providerId: users.holly })
  expect((await mail(iris)).status).toBe(403)
  // Holly is the host of this show too, but it has yet to begin, so the refusal is 409 and not
  // 403.
  expect((await mail(holly, listings['show-soon'])).status).toBe(409)
  expect((await mail(holly)).status).toBe(200)
  const labels = [orders['order-live'], orders['order-live-2']].map(id => ({
    label_url: expect.stringContaining(`/labels/${id}`),
  }))
  // A single mail in the list also shows that the two refused calls sent none.
  expect(await control('GET', 'data/mails')).toMatchObject([{ to: 'holly@fernquill.test', values: { labels } }])
})
