/*
 * Checks what a listing costs, whether its reserve is met and who may offer another price, with
 * tables of plain data and no mocks. Ordinary listings and auctions take their price from the bid
 * or list price, while invoices take it from the stock or, once that is used up, from an order.
 * Sums are in cents.
 */
import { expect, test } from 'vitest'
import type { LineItem } from '../records/lineItems.ts'
import type { ListingData } from '../records/listingData.ts'
import type { OrderLike } from '../records/records.ts'
import { getCanMakeOffers, getListingPrice, getReserveIsMet } from './listingPrice.ts'

const usd = (amount: number) => ({ amount, currency: 'USD' })
const price = usd(2500)

// A bid of 0 still beats the list price of 2500, because only an absent bid falls back to it.
test.each([
  ['the list price', { price, publicData: {} }, usd(2500)],
  ['the standing bid', { price, publicData: { currentAmount: 3100, extraListings: [] } }, usd(3100)],
  ['a bid of nothing', { price, publicData: { currentAmount: 0 } }, usd(0)],
  ['nothing for a draft without a price', { publicData: {} }, undefined],
])('a listing costs %s', (_, listing, cost) => expect(getListingPrice(listing)).toEqual(cost))

/** An order, or a question that names no price, as the person knows it. */
const orderOf = (...amounts: number[]) => ({
  attributes: {
    lineItems: amounts.map(
      (amount, place) =>
        ({ code: place ? 'line-item/extra-units::Fern' : 'line-item/units', lineTotal: usd(amount) }) as LineItem,
    ),
  },
})
/**
 * Adds 3 × 1000, then 0 × 500, then 100 once, as a missing quantity counts as one: 3100 on top of
 * the first plant.
 */
const further = [{ price: usd(1000), quantity: 3 }, { price: usd(500), quantity: 0 }, { price: usd(100) }]

// With stock left the order is not asked: 4 × 2500 + 3100 = 13,100. At a stock of 0 only the
// order's plant lines count, 900 + 50 = 950, and an order without line items gives no sum. An
// unknown stock takes the same path as 0. One extra without a price spoils the whole sum, so that
// no partial amount is charged.
test.each<[string, ListingData, stock: number | undefined, OrderLike | undefined, amount: number | undefined]>([
  ['one plant', {}, 1, undefined, 2500],
  ['four of a plant', {}, 4, undefined, 10_000],
  ['several plants', { extraListings: further }, 4, undefined, 13_100],
  ['what its buyer has begun to pay, whatever it says by now', { extraListings: further }, 0, orderOf(900, 50), 950],
  ['what was paid, to anybody else', { extraListings: further }, 0, undefined, undefined],
  ['what was paid, to whoever only asked about it', {}, 0, orderOf(), undefined],
  ['nobody knows how many', {}, undefined, undefined, undefined],
  ['no sum, as one of its plants has no price', { extraListings: [{ quantity: 1 }] }, 1, undefined, undefined],
])('an invoice is for %s', (_, publicData, quantity, order, amount) =>
  expect(
    getListingPrice(
      {
        price,
        publicData: { isQuickSell: true, ...publicData },
        currentStock: quantity === undefined ? undefined : { quantity },
      },
      order,
    ),
  ).toEqual(amount && usd(amount)),
)

// Reaching the reserve exactly is enough, and a reserve of 0 counts as none. The last two rows
// have neither bid nor price, so they compare against the fallback of 100 cents.
test.each<[ListingData, boolean]>([
  [{ currentAmount: 4999, reservePrice: 5000 }, false],
  [{ currentAmount: 5000, reservePrice: 5000 }, true],
  [{ currentAmount: 5000, reservePrice: 0 }, false],
  [{ currentAmount: 5000 }, false],
  [{ reservePrice: 100 }, true],
  [{ reservePrice: 101 }, false],
])('with %j the reserve is met: %s', (publicData, isMet) => expect(getReserveIsMet({ publicData })).toBe(isMet))

// An unknown seller and a signed-out person are both the empty text, so they count as the same
// person and the offer is refused.
test.each<[string, ListingData, string | undefined, string, boolean]>([
  ['another person', { type: 'sell' }, 'rowan', 'iris', true],
  ['somebody signed out', { type: 'sell', canMakeOffers: true }, 'rowan', '', true],
  ['the seller', { type: 'sell' }, 'rowan', 'rowan', false],
  ['somebody signed out, of an unknown seller', { type: 'sell' }, undefined, '', false],
  ['nobody, as the seller declines', { type: 'sell', canMakeOffers: false }, 'rowan', 'iris', false],
  ['nobody, as it is an auction', { type: 'auction', canMakeOffers: true }, 'rowan', 'iris', false],
  ['nobody, as it is an invoice', { type: 'sell', isQuickSell: true }, 'rowan', 'iris', false],
])('offers by %s', (_, publicData, authorId, userId, may) =>
  expect(getCanMakeOffers({ authorId, publicData }, userId)).toBe(may),
)
