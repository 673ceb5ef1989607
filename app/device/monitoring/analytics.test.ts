import { beforeEach, expect, test, vi } from 'vitest'
import type { LineItem } from '../../domain/records/lineItems.ts'
import type { Listing } from '../../domain/records/records.ts'
import * as analytics from './analytics.ts'
import { reportError } from './crash'

vi.mock('./crash', () => ({ reportError: vi.fn() }))
const { fernquillEvents: events } = globalThis as unknown as { fernquillEvents: unknown[] }
beforeEach(() => {
  events.length = 0
  vi.mocked(reportError).mockClear()
})

const usd = (amount: number) => ({ amount, currency: 'USD' })
const listing: Listing = {
  _id: 'l1',
  id: { uuid: 'l1' },
  title: 'Monstera Albo',
  price: usd(5000),
  publicData: { genus: 'monstera', species: 'deliciosa', plantType: 'plant', variegation: 'reverted', rooted: 'yes' },
  metadata: {},
}
const line = (code: string, unit: number, quantity: LineItem['quantity'] = 1): LineItem => ({
  code,
  includeFor: ['customer'],
  unitPrice: usd(unit),
  quantity,
  lineTotal: usd(unit * Number(typeof quantity === 'object' ? quantity.value : quantity)),
  reversal: false,
})
const units = line('line-item/units', 4500, { _sdkType: 'BigDecimal', value: '2' })
const shippingFee = line('line-item/shipping-fee', 1250)
const item = {
  item_name: 'Monstera Albo',
  item_id: 'l1',
  item_category: 'monstera',
  item_category2: 'deliciosa',
  item_category3: 'plant',
  item_category4: 'reverted',
  item_category5: 'n/a',
  quantity: 2,
  price: 45,
}
const unpriced = { ...item, quantity: 0, price: 50 }

const purchase = { amount: 102.5, currency: 'USD', params: { listingId: 'l1', transactionId: 't1', payOutAmount: 81 } }
const order = (lineItems: LineItem[]) => ({ lineItems, providerId: 'u2', payinTotal: usd(10250) })
const paid = { value: 102.5, currency: 'USD', transaction_id: 't1', items: [item] }
const orderData = { imported_recently: undefined, rooted: 'yes', trade_name: undefined, seller_id: 'u2' }
const adsPurchase = ['ads purchase', 102.5, 'USD', purchase.params]
const rates = [{ object_id: 'r1', servicelevel: { token: 'ups_ground' } }, { object_id: 'r2' }]
const toFavourites = (name: string) => ['usage', `add_to_favorite_genuses_${name}`]

test.each<[what: string, log: () => void, sent: unknown[]]>([
  [
    'a purchase',
    () => analytics.logPurchase(purchase, order([units, shippingFee]), listing),
    [['usage', 'purchase', { ...paid, shipping: 12.5 }], ['usage', 'addl_order_data', orderData], adsPurchase],
  ],
  [
    'a purchase without shipping',
    () => analytics.logPurchase(purchase, order([units]), listing),
    [['usage', 'purchase', paid], ['usage', 'addl_order_data', orderData], adsPurchase],
  ],
  [
    'a known shipping rate',
    () => analytics.logSelectShipping(order([units, shippingFee]), listing, { shippingRateId: 'r1' }, rates),
    [['usage', 'add_shipping_info', { value: 12.5, currency: 'USD', shipping_tier: 'ups_ground', items: [item] }]],
  ],
  [
    'shipping that the seller sees to',
    () => analytics.logSelectShipping({}, listing, { shippingRateId: 'r2' }, rates),
    [
      [
        'usage',
        'add_shipping_info',
        { value: 0, currency: 'USD', shipping_tier: 'seller_organized_shipping', items: [unpriced] },
      ],
    ],
  ],
  [
    'a payment method before there is a total',
    () => analytics.logAddPaymentMethod({ payinTotal: null }, listing),
    [['usage', 'add_payment_info', { currency: 'USD', payment_type: 'Credit Card', items: [unpriced] }]],
  ],
  [
    'a listing in the cart',
    () => analytics.logAddToCart('l1', 'Monstera Albo', usd(2599)),
    [
      ['usage', 'add_to_cart', { listingId: 'l1' }],
      [
        'ads',
        'fb_mobile_add_to_cart',
        { fb_content_type: 'Monstera Albo', fb_content_id: 'l1', fb_currency: 'USD' },
        25.99,
      ],
    ],
  ],
  [
    'a search',
    () => analytics.logSearch('product', 'pink princess', 0),
    [
      ['ads', 'fb_mobile_search', { fb_content_type: 'product', fb_search_string: 'pink princess', fb_success: 0 }, 0],
      ['usage', 'fql_search', { key: 'pink princess', content: 'product' }],
    ],
  ],
  [
    'favourite genera',
    () => analytics.logAddToFavoriteGenuses(['hoyas', 'monstera']),
    [toFavourites('hoyas'), toFavourites('monstera')],
  ],
])('%s', (_, log, sent) => {
  log()
  expect(events).toEqual(sent)
  expect(reportError).not.toHaveBeenCalled()
})

test('a broken listing is reported, and whoever logs goes on; what was sent stays sent', () => {
  analytics.logPurchase(purchase, order([units]), undefined as unknown as Listing)
  analytics.logAddToCart('l1', 'Monstera Albo', undefined as never)
  expect(reportError).toHaveBeenCalledTimes(2)
  expect(events).toEqual([['usage', 'add_to_cart', { listingId: 'l1' }]])
})
