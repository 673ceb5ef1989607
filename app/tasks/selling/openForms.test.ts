import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { USDCurrency } from '../../domain/currencies.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import { initialListingValues } from '../../domain/selling/listingStart.ts'
import { action } from '../../store/actions.ts'
import { closeDraftListing, giveUpListing } from '../../store/selling/listingWrites.ts'
import { openApp, pointTo } from '../testApp.ts'
import { changeListing } from './changeListing.ts'
import { openForm, openShop, photo, writtenTo } from './testSelling.ts'

const server = testServer()
let control: ReturnType<typeof controlOf>
beforeEach(() => {
  pointTo(server.url)
  control = controlOf(server.url)
})

const made = () => writtenTo(server.url)
const idOf = async (name: string) => (await control.names()).listings[name]!
/** A device on which a listing is open in the editor. */
async function edit(id: string, formId = 'f1') {
  const shop = await openShop(server.url)
  await shop.look(id)
  return { ...shop, enter: openForm(shop, formId, id) }
}
const images = (...photos: number[]) => ({ selectedPhotos: [], photosToAdd: photos.map(photo) })
const hoya = { genus: 'hoyas', tradeName: 'Kerrii', price: '20', stock: 3, images: images(1, 2) }

/** No form begins with any of these. The compiler asks for each new field: one that is not saved does not come back. */
const whole: Required<ListingFormValues> = {
  type: 'auction',
  images: images(1, 2),
  primaryPhoto: photo(2).uri,
  genus: 'hoyas',
  tradeName: 'Kerrii',
  description: 'Lush',
  plantType: 'cutting',
  additional: ['variegated', 'terrestrial-roots', 'imported'],
  currency: USDCurrency,
  price: '20.50',
  stock: 1,
  canMakeOffers: false,
  reservePrice: '30',
  auctionDate: new Date(Date.now() + 86_400_000).toISOString(),
  allowedShippingCountries: ['CA'],
  shipWorldwideFromOutdoorUs: true,
  shippingAddressFrom: {
    address: '1 Palm Way, Miami',
    street1: '1 Palm Way',
    street2: 'Unit 2',
    city: 'Miami',
    state: 'FL',
    zip: '33101',
    country: 'US',
    origin: { _sdkType: 'LatLng', lat: 25.7, lng: -80.2 },
  },
  shippingPackage: { length: '12', width: '6.5', height: '6', weight: '1' },
  ownShipping: true,
  ownPlatformShipping: false,
  termsOfService: true,
}
const sale = { type: 'sell', stock: 3, reservePrice: '', auctionDate: undefined } as const

test.each<[string, Partial<ListingFormValues>]>([
  ['an auction', {}],
  ['a sale', { ...sale, ownShipping: false, ownPlatformShipping: true }],
])('all that is entered for %s is there when its form is opened again', async (_, more) => {
  const shop = await openShop(server.url)
  const { record, getState } = shop
  const values = { ...whole, ...more }
  expect(await shop.publish(openForm(shop, 'f1')(values))).toBeUndefined()
  const [{ id } = { id: '' }] = await made()
  const { entities, listingProgress } = getState()
  const { photos: sentPhotos } = listingProgress.f1!
  const start = { mode: 'published', listing: record(id), user: entities.myUser, sentPhotos, now: 0 } as const
  expect(initialListingValues(start)).toEqual({ ...values, images: images(2, 1) })
})

/** The request is carried out, but nobody hears of that, and nobody can look. */
async function loseAnswer(path: string, skip = 0) {
  await control.fail({ path, drop: 'after' })
  await control.fail({ path: '*own_listings/show', skip, status: 503 })
}
/** A new plant on sale, though its seller was told of no connection. */
async function publishUnheard() {
  const shop = await openShop(server.url)
  const enter = openForm(shop, 'f1')
  await loseAnswer('*publish_draft')
  expect(await shop.publish(enter(hoya))).toBe(0)
  const [{ id } = { id: '' }] = await made()
  return { ...shop, id, enter: (entered = {}) => enter({ ...hoya, ...entered }) }
}

test('an auction keeps its price and its type, whatever a form says that was open before; in a show all may change', async () => {
  const id = await idOf('auction-running')
  const { enter, change } = await edit(id)
  const publicData = { currentAmount: 9900 }
  await control.put('listing', { price: { amount: 9900, currency: 'USD' }, publicData }, id)
  const typed = enter({ type: 'sell', price: '5', stock: 4, description: 'Two leaves', images: images(1) })
  expect(await change(id, typed)).toBeUndefined()
  const auction = { price: { amount: 9900 }, stock: 1, publicData: { ...publicData, type: 'auction' } }
  expect(await made()).toMatchObject([{ ...auction, description: 'Two leaves' }])

  const edited = action('HOST_EDITED', () => ({}))
  const host = await openApp(server.url, 'rowan', [
    ({ every }, services) =>
      every(edited, task => changeListing(task, services, id, { ...typed, formId: 'f2' }, { isLive: true })),
  ])
  host.dispatch(edited())
  await vi.waitFor(async () =>
    expect(await made()).toMatchObject([
      { price: { amount: 500 }, stock: 4, photos: [1], publicData: { type: 'sell' } },
    ]),
  )
})

test('two plants that are left after a purchase are not the two that a seller typed', async () => {
  const id = await idOf('pink-princess')
  const { enter, change, record } = await edit(id)
  await control.put('listing', { stock: 2 }, id)
  expect(await change(id, enter({ stock: 2 }))).toBe('screen:listing:StockMoved')
  expect(record(id)?.currentStock).toEqual({ quantity: 2 })
})

test('another number after an attempt without an answer is not written over a purchase', async () => {
  const id = await idOf('pink-princess')
  const { enter, change } = await edit(id)
  await loseAnswer('*stock/*', 1)
  expect(await change(id, enter({ stock: 5 }))).toBe(0)
  await control.put('listing', { stock: 4 }, id)
  expect(await change(id, enter({ stock: 6 }))).toBe('screen:listing:StockMoved')
  expect((await control.data('listings')).find(listing => listing.id === id)).toMatchObject({ stock: 4 })
})

test('a price that is typed back after an attempt without an answer is written back', async () => {
  const id = await idOf('pink-princess')
  const { enter, change } = await edit(id)
  await loseAnswer('*own_listings/update', 1)
  expect(await change(id, enter({ price: '15' }))).toBe(0)
  expect(await made()).toMatchObject([{ price: { amount: 1500 } }])
  const { price } = enter().values
  expect(await change(id, enter())).toBeUndefined()
  expect(await made()).toMatchObject([{ price }])
})

test('a draft is published with what another device has changed of it', async () => {
  const id = await idOf('draft')
  const [phone, tablet] = [await edit(id, 'f1'), await edit(id, 'f2')]
  const added = { ...phone.enter().imagesData!, photosToAdd: [photo(1)] }
  expect(
    await phone.saveDraft(phone.enter({ price: '45', additional: ['imported'], images: added }), id),
  ).toBeUndefined()
  expect(await tablet.publish(tablet.enter({ description: 'Lush', additional: ['variegated'] }), id)).toBeUndefined()
  expect(await made()).toMatchObject([
    {
      state: 'published',
      description: 'Lush',
      price: { amount: 4500 },
      photos: [800, 1],
      publicData: { currentAmount: 4500, importedRecently: 'yes', variegation: 'yes' },
    },
  ])
})

test('a photo that was removed elsewhere stays away, and so does a new one that an attempt without an answer has sent', async () => {
  const id = await idOf('single')
  const { enter, change } = await edit(id)
  const { selectedPhotos } = enter().imagesData!
  await loseAnswer('*own_listings/update', 1)
  expect(await change(id, enter({ images: { selectedPhotos, photosToAdd: [photo(1), photo(2)] } }))).toBe(0)
  const [{ imageIds, photos } = { imageIds: [], photos: [] }] = await made()
  expect(photos).toEqual([800, 800, 1, 2])
  await control.put('listing', { imageIds: imageIds.slice(1) }, id)
  expect(await change(id, enter({ images: { selectedPhotos, photosToAdd: [photo(2)] } }))).toBeUndefined()
  expect(await made()).toMatchObject([{ photos: [800, 2] }])
})

test('a plant that has left the store is changed as what it is', async () => {
  const id = await idOf('pink-princess')
  const { enter } = await edit(id)
  const { change } = await openShop(server.url)
  expect(await change(id, enter({ price: '15' }))).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', price: { amount: 1500 } }])
})

test('whoever gives up a form takes off sale what an attempt without an answer has published', async () => {
  const { dispatch } = await publishUnheard()
  expect(await made()).toMatchObject([{ state: 'published' }])
  dispatch(giveUpListing('f1'))
  await vi.waitFor(async () => expect(await made()).toMatchObject([{ state: 'closed' }]))
})

test('whoever saves a draft of what is on sale by then is told, and goes on with that', async () => {
  const { id, enter, saveDraft, change, getState } = await publishUnheard()
  expect(await saveDraft(enter({ price: '30' }))).toBe('screen:listing:AlreadyPublished')
  expect(getState().listingProgress.f1).toMatchObject({ listingId: id })
  expect(await made()).toMatchObject([{ price: { amount: 2000 }, told: ['newListingEventType'] }])
  expect(await change(id, enter({ price: '30' }))).toBeUndefined()
  expect(await made()).toMatchObject([{ price: { amount: 3000 } }])
})

test('everybody hears of a plant whose publication had no answer, also if its form has found it on sale by itself', async () => {
  const { id, enter, change } = await publishUnheard()
  expect(await made()).toMatchObject([{ told: [] }])
  expect(await change(id, enter())).toBeUndefined()
  await vi.waitFor(async () => expect(await made()).toMatchObject([{ told: ['newListingEventType'] }]))
})

test('what was closed elsewhere is on sale again once it is published', async () => {
  const { id, enter, publish } = await publishUnheard()
  await control.put('listing', { state: 'closed' }, id)
  expect(await publish(enter())).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', price: { amount: 2000 } }])
})

test('a draft that arrived after its form had published another is no second listing', async () => {
  const { id } = await publishUnheard()
  await control.put('listing', { author: 'rowan', state: 'draft', privateData: { formId: 'f1', savedAt: 1 } }, 'late')
  const late = (await control.data('listings')).find(({ privateData }) => privateData.savedAt === 1)!.id
  const { publish, enter, getState } = await edit(late, 'f2')
  expect(await publish(enter({ price: '30' }), late)).toBe('screen:listing:AlreadyPublished')
  expect(getState().listingProgress.f2).toMatchObject({ listingId: id })
  expect(await made()).toMatchObject([{ id, price: { amount: 2000 } }])
})

test('a first attempt that arrives late is published with what was typed since', async () => {
  const shop = await openShop(server.url)
  const enter = openForm(shop, 'f1')
  await control.fail({ path: '*create_draft', drop: 'before' })
  await control.fail({ path: '*own_listings/query', skip: 1, status: 503 })
  expect(await shop.publish(enter(hoya))).toBe(0)
  await control.fail({ path: '*create_draft', held: true })
  const published = shop.publish(enter({ ...hoya, price: '45' }))
  await vi.waitFor(async () => expect(await control.requests('*create_draft')).toHaveLength(2))
  const late = { author: 'rowan', state: 'draft', price: { amount: 2000, currency: 'USD' } }
  await control.put('listing', { ...late, privateData: { formId: 'f1', savedAt: 1 } })
  await control.release()
  expect(await published).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', price: { amount: 4500 }, stock: 3, photos: [1, 2] }])
})

test('buyers can pay in four parts for a draft that was an auction when it was saved, not for one that becomes one', async () => {
  const auction = { type: 'auction', auctionDate: whole.auctionDate } as const
  const shop = await openShop(server.url)
  for (const [formId, before, after] of [
    ['f1', auction, { type: 'sell' }],
    ['f2', {}, auction],
  ] as const) {
    expect(await shop.saveDraft(openForm(shop, formId)({ ...hoya, ...before }))).toBeUndefined()
    const { id } = (await made()).find(({ privateData }) => privateData.formId === formId)!
    expect(await shop.publish(openForm(shop, `${formId} again`, id)(after), id)).toBeUndefined()
    const isSale = after.type === 'sell'
    expect(shop.record(id)?.publicData).toMatchObject({ type: after.type, canPayWithKlarna: isSale })
  }
})

test('a draft that is published by now goes off sale when it is deleted', async () => {
  const id = await idOf('draft')
  const { dispatch, getState } = await edit(id)
  await control.put('listing', { state: 'published' }, id)
  dispatch(closeDraftListing(id))
  await vi.waitFor(() => expect(getState().listingMoves[id]).toMatchObject({ result: 'success' }))
  expect((await control.data('listings')).find(listing => listing.id === id)).toMatchObject({ state: 'closed' })
})
