import { expect, test } from 'vitest'
import type { ListingData } from './listingData.ts'
import { getCanMakeOffers, getListingPrice, getReserveIsMet } from './listingPrice.ts'

const usd = (amount: number) => ({ amount, currency: 'USD' })
const price = usd(2500)
const extraListings = [{ price: usd(1000), quantity: 3 }, { price: usd(500), quantity: 0 }, { price: usd(100) }]

test.each([
  ['the list price', { price, publicData: {} }, usd(2500)],
  ['the standing bid', { price, publicData: { currentAmount: 3100, extraListings: [] } }, usd(3100)],
  ['a bid of nothing', { price, publicData: { currentAmount: 0 } }, usd(0)],
  ['all lines of an invoice', { price, publicData: { currentAmount: 9999, extraListings } }, usd(6100)],
  [
    'all plants of an invoice',
    { price, publicData: { isQuickSell: true, extraListings }, currentStock: { quantity: 4 } },
    usd(13_600),
  ],
  ['nothing for a draft without a price', { publicData: {} }, undefined],
])('a listing costs %s', (_, listing, cost) => expect(getListingPrice(listing)).toEqual(cost))

test.each<[ListingData, boolean]>([
  [{ currentAmount: 4999, reservePrice: 5000 }, false],
  [{ currentAmount: 5000, reservePrice: 5000 }, true],
  [{ currentAmount: 5000, reservePrice: 0 }, false],
  [{ currentAmount: 5000 }, false],
  [{ reservePrice: 100 }, true],
  [{ reservePrice: 101 }, false],
])('with %j the reserve is met: %s', (publicData, isMet) => expect(getReserveIsMet({ publicData })).toBe(isMet))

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
