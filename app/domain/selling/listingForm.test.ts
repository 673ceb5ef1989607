import { expect, test } from 'vitest'
import type { ListingData } from '../records/listingData.ts'
import type { Listing, MyUser } from '../records/records.ts'
import type { ListingFormValues } from './listingForm.ts'
import { getListingSave, isListingChanged } from './listingSave.ts'
import { editorModeOf, initialListingValues, type ListingStart } from './listingStart.ts'
import { changesOf } from './listingValues.ts'

const now = Date.parse('2027-03-01T12:00:00.000Z')
const later = '2027-03-08T20:00:00.000Z'
const earlier = '2027-02-08T20:00:00.000Z'

const miami = {
  address: '1 Palm Way, Miami',
  street1: '1 Palm Way',
  city: 'Miami',
  state: 'FL',
  zip: '33101',
  country: 'US',
}
const box = { length: '12', width: '6.5', height: '6', weight: '1' }
const last = {
  type: 'auction',
  genus: 'monstera',
  species: 'Albo',
  description: 'Rooted in moss',
  plantType: 'cutting',
  rooted: 'yes-aerial-only',
  variegation: 'yes',
  shippingPackage: box,
  reservePrice: 9000,
  currentAmount: 5000,
} as const

const seller: MyUser = {
  firstName: 'Rowan',
  lastName: 'Reed',
  protectedData: {
    shippingAddressFrom: { ...miami, origin: { lat: 25.7, lng: -80.2 } as never },
    lastListingValues: last,
  },
}
const member: MyUser = { ...seller, privateData: { membershipPlanId: 'starterPlan', stripeCustomerId: 'cus_1' } }

const makeListing = ({ publicData, ...more }: Partial<Listing> = {}): Listing => ({
  _id: 'l1',
  id: { uuid: 'l1' },
  state: 'published',
  price: { amount: 2000, currency: 'USD' },
  description: 'A fine one',
  currentStock: { quantity: 3 },
  location: [-122.6, 45.5],
  images: [{ imageId: 'a' }, { imageId: 'b' }],
  metadata: {},
  privateData: { shippingAddressFrom: { ...miami, street1: '2 Rose Street', city: 'Portland', name: 'Rowan Reed' } },
  publicData: { type: 'sell', genus: 'hoyas', species: 'Kerrii', shippingPackage: box, hybrid: 'yes', ...publicData },
  ...more,
})
const auction = (publicData?: ListingData, more?: Partial<Listing>) =>
  makeListing({ ...more, publicData: { type: 'auction', auctionDate: later, reservePrice: 4000, ...publicData } })

/** What is saved once somebody has entered these values: of a listing that there was before, what they changed. */
function save(start: Partial<ListingStart>, entered: Partial<ListingFormValues> = {}) {
  const { listing, user = seller } = start
  const mode = start.mode ?? editorModeOf(false, listing)
  const stored = initialListingValues({ mode, user, now, ...start })
  const write = getListingSave({ mode, stored, values: { ...stored, ...entered }, seller: user, listing })
  const { knownValues, knownPhotos: _knownPhotos, values, ...more } = write
  return { ...more, values: knownValues ? changesOf(knownValues, values) : values }
}
const draft = (listing: Listing) => ({ ...listing, state: 'draft' })

test('a new listing begins as the last one was, but for its type, its price and an end that has passed', () => {
  const begin = (more: object) =>
    initialListingValues({
      mode: 'new',
      now,
      user: { ...seller, protectedData: { ...seller.protectedData, lastListingValues: { ...last, ...more } } },
    })
  expect(begin({ auctionDate: earlier })).toMatchObject({
    type: 'sell',
    genus: 'monstera',
    tradeName: 'Albo',
    description: 'Rooted in moss',
    plantType: 'cutting',
    additional: ['variegated', 'aerial-roots'],
    price: '',
    stock: 1,
    reservePrice: '90',
    auctionDate: undefined,
    shippingPackage: box,
    termsOfService: false,
  })
  expect(begin({ auctionDate: later }).auctionDate).toBe(later)
})

test('the first listing of a seller begins empty', () => {
  expect(initialListingValues({ mode: 'new', user: {}, now, isAuction: true })).toMatchObject({
    type: 'auction',
    genus: '',
    plantType: 'plant',
    canMakeOffers: true,
    ownShipping: false,
    shippingPackage: { length: '', width: '', height: '', weight: '' },
  })
})

test.each(['draft', 'copy', 'published'] as const)('a %s keeps what it has, and what it lacks', mode => {
  const listing = makeListing({ description: undefined, publicData: { genus: 'hoyas', species: undefined } })
  expect(initialListingValues({ mode, listing, user: seller, now })).toMatchObject({
    genus: 'hoyas',
    tradeName: '',
    description: '',
    plantType: undefined,
    price: '20',
    shippingAddressFrom: { city: 'Portland', origin: { _sdkType: 'LatLng', lat: 45.5, lng: -122.6 } },
  })
})

test('what is new is saved whole, with the place that its seller remembers', () => {
  const photo = { uri: 'file:1', fileName: '1', contentType: 'image/jpeg' }
  const images = { selectedPhotos: [], photosToAdd: [photo, { ...photo, uri: 'file:2' }] }
  expect(save({}, { genus: ' Aroid/X ', tradeName: 'Pink ', price: '19.99', images, primaryPhoto: 'file:2' })).toEqual({
    values: {
      title: 'Aroid-x Pink 🌱',
      description: 'Rooted in moss',
      price: { amount: 1999, currency: 'USD' },
      geolocation: { _sdkType: 'LatLng', lat: 25.7, lng: -80.2 },
      privateData: { shippingAddressFrom: { ...miami, name: 'Rowan Reed' } },
      primaryPhoto: 'file:2',
      publicData: expect.objectContaining({
        type: 'sell',
        genus: 'aroid/x',
        species: 'Pink',
        tradeName: 'Pink',
        currentAmount: 1999,
        rooted: 'yes-aerial-only',
        reservePrice: null,
        auctionDate: null,
        location: { city: 'Miami', country: 'US', state: 'FL', zip: '33101' },
      }),
    },
    imagesData: images,
    stockUpdate: { oldTotal: null, newTotal: 1 },
  })
})

test('of a published listing only what changed is saved, and what follows from it', () => {
  const listing = makeListing()
  expect(save({ listing }).values).toEqual({})
  expect(save({ listing }, { price: '20.00', description: '' }).values).toEqual({ description: '' })
  expect(save({ listing }, { price: '25' }).values).toEqual({
    price: { amount: 2500, currency: 'USD' },
    publicData: { currentAmount: 2500 },
  })
  expect(save({ listing }, { additional: ['imported'] }).values).toEqual({ publicData: { importedRecently: 'yes' } })
  expect(save({ listing }, { primaryPhoto: 'b' }).values).toEqual({ primaryPhoto: 'b' })
})

test('a draft gets what it lacks, although the form began with that', () => {
  const { values } = save({ listing: draft(makeListing()) }, { description: 'Lush' })
  expect(values).toMatchObject({ description: 'Lush', publicData: { canMakeOffers: true, rooted: 'no' } })
  expect(values.publicData).not.toHaveProperty('genus')
})

test('a draft that becomes a sale is no auction any more, and an emptied price is none', () => {
  const { values } = save(
    { listing: draft(auction({ plantType: 'plant' })) },
    { type: 'sell', price: '', plantType: undefined },
  )
  expect(values.price).toEqual({ amount: 0, currency: 'USD' })
  const gone = { reservePrice: null, auctionDate: null, plantType: null }
  expect(values.publicData).toMatchObject({ ...gone, type: 'sell' })
})

test.each<[string, Partial<ListingStart>, Partial<ListingFormValues>, number]>([
  ['a member names it', { user: member, isAuction: true }, { price: '20', reservePrice: '25' }, 2500],
  ['it is never less than the start', { user: member, isAuction: true }, { price: '20', reservePrice: '15' }, 2000],
  ['others begin with it', { isAuction: true }, { price: '20', reservePrice: '90' }, 2000],
  ['a draft may remember a plan', { listing: draft(auction()) }, { price: '30' }, 3000],
  ['and so may a copy', { mode: 'copy', listing: auction() }, { price: '30' }, 3000],
])('the reserve of an auction: %s', (_, start, entered, reservePrice) => {
  expect(save(start, entered).values.publicData).toMatchObject({ reservePrice })
})

test.each<[string, Partial<ListingStart>, Partial<ListingFormValues>, object | undefined]>([
  ['an auction is about one plant', { isAuction: true }, { stock: 7 }, { oldTotal: null, newTotal: 1 }],
  ['also as a draft', { listing: draft(makeListing()) }, { type: 'auction' }, { oldTotal: 3, newTotal: 1 }],
  ['a copy has its own', { mode: 'copy', listing: makeListing() }, {}, { oldTotal: null, newTotal: 1 }],
])('the stock: %s', (_, start, entered, update) => {
  expect(save(start, entered).stockUpdate).toEqual(update)
})

test.each([
  ['hoyas', '', 'Hoyas 🌱'],
  ['', 'Pink Princess', 'Pink Princess 🌱'],
  ['ab', 'Pink', 'Pink 🌱'],
  ['', ' ', 'myDraft'],
])('“%s” and “%s” make the title “%s”', (genus, tradeName, title) => {
  expect(save({}, { genus, tradeName }).values.title).toBe(title)
})

test('from abroad one can only pick up', () => {
  const shippingAddressFrom = { ...miami, country: 'CA' }
  const { publicData } = save({}, { shippingAddressFrom, ownPlatformShipping: true }).values
  expect(publicData).toMatchObject({ ownShipping: true, ownPlatformShipping: false, countryFrom: 'CA' })
})

test('nothing is lost by leaving a form whose values would be saved as they are', () => {
  const stored = initialListingValues({ mode: 'published', listing: makeListing(), user: seller, now })
  const isChanged = (entered: Partial<ListingFormValues>) =>
    isListingChanged({ stored, values: { ...stored, ...entered }, seller })
  expect(isChanged({ price: '20.00', tradeName: 'Kerrii ', reservePrice: '3' })).toBe(false)
  expect(isChanged({ stock: 2 })).toBe(true)
  expect(isChanged({ primaryPhoto: 'b' })).toBe(true)
})
