// @vitest-environment node
import { expect, test } from 'vitest'
import { priceOf, type Sale } from './prices.ts'

const fees = {
  fixedFeeTier1: 5,
  fixedFeeTier2: 10,
  initialFee: 5,
  providerFrondnoteFee: 4,
  providerOnlyFrondnoteFee: 7,
  providerLiveFee: 3.9,
}
/**
 * `more` is spread after the defaults, so a row can replace the quantity of 1, while `publicData`
 * carries the flags that decide who pays the fees.
 */
const sale = (amount: number, more: Partial<Sale> = {}, publicData = {}): Sale => ({
  listing: { price: { amount, currency: 'USD' }, publicData },
  quantity: 1,
  ...more,
})
/**
 * At 12,500 this joins the 2 × 2500 of the invoice rows, so their fees are taken on 17,500: at 7
 * percent that gives the 1225 of the row where the seller bears them all.
 */
const extraListings = [{ title: 'Hoya', quantity: 1, price: { amount: 12_500, currency: 'USD' } }]
const invoice = { isQuickSell: true, extraListings }

/** In cents, by the last words of the codes. */
test.each<[string, Sale, lines: Record<string, number>, payin: number, payout: number]>([
  [
    'three plants',
    sale(5000, { quantity: 3, shipping: 4500 }),
    { units: 15_000, 'customer-commission': 1500, 'provider-commission': 0, 'shipping-fee': 4500 },
    21_000,
    15_000,
  ],
  ['a cheap one', sale(990), { units: 990, 'customer-commission': 50, 'provider-commission': 0 }, 1040, 990],
  [
    'a dear one',
    sale(20_100),
    { units: 20_100, 'customer-commission': 1005, 'provider-commission': 0 },
    21_105,
    20_100,
  ],
  ['from abroad', sale(5000, { isBuyerAbroad: true }), { units: 5000, 'provider-commission': 0 }, 5000, 5000],
  [
    'fees on the seller',
    sale(5000, { quantity: 2 }, { hasFullFeesForSeller: true }),
    { units: 10_000, 'provider-commission': -1000 },
    10_000,
    9000,
  ],
  [
    'shipping on the seller',
    sale(5000, { shipping: 1250 }, { ownPlatformShipping: true }),
    { units: 5000, 'customer-commission': 500, 'provider-commission': 0, 'shipping-fee': -1250 },
    5500,
    3750,
  ],
  [
    'a won auction',
    sale(2000, {}, { type: 'auction', currentAmount: 6100 }),
    { units: 6100, 'provider-commission': -500 },
    6100,
    5600,
  ],
  [
    'an offer after an auction',
    sale(2000, { offer: 9000 }, { type: 'auction' }),
    { units: 9000, 'customer-commission': 500, 'provider-commission': 0 },
    9500,
    9000,
  ],
  [
    'a live sale',
    sale(2000, { isLive: true, shipping: 300 }),
    { units: 2000, 'provider-commission': -500, 'shipping-fee': 300 },
    2300,
    1500,
  ],
  [
    'an invoice',
    sale(2500, { quantity: 2, shipping: 1250 }, invoice),
    {
      units: 5000,
      'extra-units::Hoya': 12_500,
      'customer-commission': 1000,
      'provider-commission': -1000,
      'shipping-fee': 1250,
    },
    19_750,
    16_500,
  ],
  [
    'an invoice with all fees on the seller',
    sale(2500, { quantity: 2 }, { ...invoice, hasFullFeesForSeller: true }),
    { units: 5000, 'extra-units::Hoya': 12_500, 'provider-commission': -1225 },
    17_500,
    16_275,
  ],
])('%s', (_, asked, lines, payin, payout) => {
  const { lineItems, payinTotal, payoutTotal } = priceOf(asked, fees)
  // `Object.fromEntries` keeps the last amount of a repeated code, so extra listings within one
  // row need different titles.
  const amounts = lineItems.map(({ code, lineTotal }) => [code.replace('line-item/', ''), lineTotal.amount])
  // A row that leaves out `customer-commission` expects no such line at all, not one of zero. The
  // comparison also tells 0 from -0, which matters for a seller who owes nothing.
  expect(Object.fromEntries(amounts)).toEqual(lines)
  // The totals are checked apart from the lines, since a line may count for one side only: with
  // shipping on the seller, 5000 + 500 is paid in and 5000 - 1250 is paid out.
  expect([payinTotal.amount, payoutTotal.amount]).toEqual([payin, payout])
})
