/*
 * Checks listingRules by the names of the fields that fail, not by their messages. The fixtures
 * build on each other: a form with only shipping and terms filled in, then a complete sale, then
 * auctions made from that. Each row of the table changes as little as it can, so that a failure
 * points to one rule.
 */
import { expect, test } from 'vitest'
import type { MyUser } from '../../domain/records/records.ts'
import { mistakesIn } from '../../domain/schema.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import { type EditorMode, initialListingValues } from '../../domain/selling/listingStart.ts'
import { listingRules } from './listingRules.ts'

const shipping = {
  shippingAddressFrom: { street1: '1 Palm Way', city: 'Miami', state: 'FL', zip: '33101', country: 'US' },
  shippingPackage: { length: '12', width: '6', height: '6', weight: '1' },
}
const photo = { uri: 'file:1', fileName: '1', contentType: 'image/png' }
/**
 * Shipping and terms are filled in so that the row for an empty form names only the plant, its
 * photos and its price.
 */
const empty: ListingFormValues = {
  ...initialListingValues({ mode: 'new', user: {}, now: 0 }),
  ...shipping,
  termsOfService: true,
}
/**
 * A price of 0.5 is exactly the least allowed, 50 cents, so this form also tests the limit from
 * above; the row with 0.49 tests it from below.
 */
const sound: ListingFormValues = {
  ...empty,
  images: { selectedPhotos: [], photosToAdd: [photo] },
  genus: 'hoyas',
  tradeName: 'Kerrii',
  price: '0.5',
}
/**
 * The end lies far ahead because the rules compare it with the clock.
 */
const auction = { ...sound, type: 'auction', auctionDate: '2099-01-01T00:00:00.000Z' } as const
const ended = { ...auction, auctionDate: '2020-01-01T00:00:00.000Z' }
const noPhotos = { selectedPhotos: [], photosToAdd: [] }
const member: MyUser = { privateData: { membershipPlanId: 'starterPlan', stripeCustomerId: 'cus_1' } }

// Each row holds a title, the mode, the values, the fields expected to fail and, if it matters,
// the seller, who is otherwise an empty record.
test.each<[string, EditorMode, ListingFormValues, string[], MyUser?]>([
  ['all is there', 'new', sound, []],
  ['nothing is', 'new', empty, ['genus', 'images', 'price', 'tradeName']],
  ['less than half a dollar', 'draft', { ...sound, price: '0.49' }, ['price']],
  ['none in stock', 'copy', { ...sound, stock: 0 }, ['stock']],
  ['sold out', 'published', { ...sound, stock: 0 }, []],
  ['no end', 'new', { ...auction, auctionDate: undefined }, ['auctionDate']],
  ['an end that has passed', 'draft', ended, ['auctionDate']],
  ['no reserve', 'new', auction, []],
  ['no reserve of a member', 'new', auction, ['reservePrice'], member],
  [
    'an ended auction whose text is corrected',
    'published',
    { ...ended, images: noPhotos, shippingAddressFrom: {} },
    [],
  ],
  ['the same without a name', 'published', { ...ended, tradeName: ' ' }, ['tradeName']],
])('%s (%s)', (_, mode, values, wrong, seller = {}) => {
  // The names are sorted, so the expected ones have to be listed alphabetically.
  expect(Object.keys(mistakesIn(listingRules(mode, seller)(values), values)).sort()).toEqual(wrong)
})
