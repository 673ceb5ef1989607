import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { closeDraftListing, closeListing, createListing, openListing } from '../../store/selling/listingWrites.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { pointTo } from '../testApp.ts'
import { openShop, photo, writtenTo } from './testSelling.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

const open = () => openShop(server.url)
const made = () => writtenTo(server.url)
const price = (amount: number) => ({ amount, currency: 'USD' })

const home = { street1: '1 Main St', city: 'Austin', state: 'TX', zip: '78701', country: 'US' }

const hoya: ListingWrite = {
  formId: 'f1',
  values: {
    title: 'Hoya Kerrii 🌱',
    description: 'Lush',
    price: price(2000),
    geolocation: { _sdkType: 'LatLng', lat: 30, lng: -97 },
    publicData: { type: 'sell', genus: 'hoya', species: 'Kerrii', currentAmount: 2000 },
    privateData: { shippingAddressFrom: home },
    primaryPhoto: photo(3).uri,
  },
  imagesData: { selectedPhotos: [], photosToAdd: [photo(1), photo(2), photo(3)] },
  stockUpdate: { oldTotal: null, newTotal: 3 },
}
const withValues = (values: ListingWrite['values']) => ({ ...hoya, values: { ...hoya.values, ...values } })

const look = ['*own_listings/query', '*own_listings/show']
const faults: Record<string, (path: string) => FaultOrder[]> = {
  refused: path => [{ path, status: 500 }],
  'lost on its way': path => [{ path, drop: 'before' }],
  'taken without an answer': path => [{ path, drop: 'after' }],
  'taken without an answer, and nobody could look': path => [
    { path, drop: 'after' },
    ...look.map(path => ({ path, skip: 1, status: 503 })),
  ],
}

type Shop = Awaited<ReturnType<typeof open>>
/** Each way of a form to the marketplace, with what it writes on the way. */
const roads: Record<string, readonly [save: (shop: Shop, draftId: string) => Promise<unknown>, ...paths: string[]]> = {
  'a new plant is published': [
    shop => shop.publish(hoya),
    'images/upload',
    'own_listings/create_draft',
    'stock/*',
    'own_listings/publish_draft',
  ],
  'a new plant is saved as a draft': [
    shop => shop.saveDraft(hoya),
    'images/upload',
    'own_listings/create_draft',
    'stock/*',
  ],
  'a draft is published': [
    (shop, id) => shop.publish(hoya, id),
    'images/upload',
    'own_listings/update',
    'stock/*',
    'own_listings/publish_draft',
  ],
}
const cases = Object.entries(roads).flatMap(([road, [, ...paths]]) =>
  paths.flatMap(path => Object.keys(faults).map(kind => [road, path, kind] as const)),
)

test.each(cases)('%s once, although %s was %s at first', async (road, path, kind) => {
  const rowan = await open()
  const { names, fail, mend, requests } = controlOf(server.url)
  const draftId = (await names()).listings.draft!
  for (const fault of faults[kind]!(`*${path}`)) await fail(fault as { path: string })
  const [save] = roads[road]!
  let refusals = 0
  while (refusals < 3 && (await save(rowan, draftId)) !== undefined) refusals += 1
  expect(refusals).toBeLessThan(3)
  await mend()
  const isPublished = road.endsWith('published')
  const listed = {
    state: isPublished ? 'published' : 'draft',
    title: 'Hoya Kerrii 🌱',
    stock: 3,
    photos: [3, 1, 2],
    // By it the newest come first.
    publicData: { publishOrRestockTimestamp: expect.any(Number) },
    told: isPublished ? ['newListingEventType'] : [],
  }
  await vi.waitFor(async () => expect(await made()).toMatchObject([listed]))
  expect(await requests('*images/upload')).toHaveLength(path === 'images/upload' ? 4 : 3)
  // Whoever presses twice means it once.
  expect(await save(rowan, draftId)).toBeUndefined()
  expect(await made()).toMatchObject([listed])
})

/** A sold-out plant gets new stock, a new photo and a lower price. */
const restocked: ListingWrite = {
  formId: 'f1',
  values: { price: price(4000), publicData: { currentAmount: 4000 } },
  imagesData: { selectedPhotos: [], photosToAdd: [photo(4)] },
  stockUpdate: { oldTotal: 0, newTotal: 5 },
}

test.each(
  ['images/upload', 'own_listings/update', 'stock/*'].flatMap(path =>
    Object.keys(faults).map(kind => [path, kind] as const),
  ),
)('buyers hear once of new stock and a lower price, although %s was %s at first', async (path, kind) => {
  const { names, fail } = controlOf(server.url)
  const id = (await names()).listings['sold-out']!
  const rowan = await open()
  await rowan.look(id)
  for (const fault of faults[kind]!(`*${path}`)) await fail(fault as { path: string })
  const begun = Date.now()
  let refusals = 0
  while (refusals < 3 && (await rowan.change(id, restocked)) !== undefined) refusals += 1
  expect(refusals).toBeLessThan(3)
  const told = ['restockListingEventType', 'updatePriceListingEventType']
  const publicData = { hasStock: true, hasStockInt: 1, canPayWithKlarna: true, parentSpeciesA: 'warocqueanum' }
  await vi.waitFor(async () =>
    expect(await made()).toMatchObject([{ id, price: price(4000), stock: 5, photos: [4], publicData, told }]),
  )
  expect(rowan.record(id)?.publicData.publishOrRestockTimestamp).toBeGreaterThanOrEqual(begun)
})

test('who buys while the editor is open keeps the plant: its seller reads what is left, and saves again', async () => {
  const { names, put } = controlOf(server.url)
  const id = (await names()).listings['pink-princess']!
  const rowan = await open()
  await rowan.look(id)
  await put('listing', { stock: 2 }, id)
  const more = { formId: 'f1', values: { description: 'Lusher' } }
  expect(await rowan.change(id, { ...more, stockUpdate: { oldTotal: 3, newTotal: 6 } })).toBe(
    'screen:listing:StockMoved',
  )
  expect(rowan.record(id)?.currentStock).toEqual({ quantity: 2 })
  expect(await made()).toEqual([])
  expect(await rowan.change(id, { ...more, stockUpdate: { oldTotal: 2, newTotal: 0 } })).toBeUndefined()
  const sold = { hasStock: false, hasStockInt: 0, canPayWithKlarna: rowan.record(id)?.publicData.canPayWithKlarna }
  expect(await made()).toMatchObject([{ stock: 0, description: 'Lusher', publicData: sold, told: [] }])
})

test('two devices add a photo to one listing: it has both', async () => {
  const id = (await controlOf(server.url).names()).listings.single!
  const devices = [await open(), await open()]
  for (const { look } of devices) await look(id)
  const found = devices[0]!.record(id)!.images!.flatMap(({ imageId }) => imageId ?? [])
  for (const [i, { change }] of devices.entries()) {
    const imagesData = { selectedPhotos: found, photosToAdd: [photo(i + 1)] }
    const values = { primaryPhoto: photo(i + 1).uri }
    const write = { formId: `f${i}`, values, imagesData, knownPhotos: found }
    expect(await change(id, write)).toBeUndefined()
  }
  const [listing] = await made()
  expect(listing?.photos.filter(width => width! < 9)).toEqual([2, 1])
  expect(listing?.photos).toHaveLength(found.length + 2)
})

test('a draft that another device has published is neither published again nor laid over what it became', async () => {
  const id = (await controlOf(server.url).names()).listings.draft!
  const [phone, tablet] = [await open(), await open()]
  await Promise.all([phone.look(id), tablet.look(id)])
  expect(await phone.publish(hoya, id)).toBeUndefined()
  const stale = { ...withValues({ title: 'Hoya' }), formId: 'f2' }
  expect(await tablet.saveDraft(stale, id)).toBe('screen:listing:AlreadyPublished')
  expect(await tablet.publish(stale, id)).toBe('screen:listing:AlreadyPublished')
  expect(await made()).toMatchObject([{ id, state: 'published', title: hoya.values.title }])
})

test('a plant whose publication failed is listed once, also when another device has gone on with its draft', async () => {
  const [phone, tablet] = [await open(), await open()]
  await controlOf(server.url).fail({ path: '*own_listings/publish_draft', status: 500 })
  expect(await phone.publish(hoya)).toBe(500)
  const [{ id, imageIds } = { id: '', imageIds: [] }] = await made()
  const there = withValues({ price: price(3500) })
  const imagesData = { selectedPhotos: imageIds, photosToAdd: [] }
  expect(await tablet.publish({ ...there, formId: 'f2', imagesData }, id)).toBeUndefined()
  expect(await phone.publish(withValues({ description: 'Lusher' }))).toBeUndefined()
  const told = ['newListingEventType']
  expect(await made()).toMatchObject([{ id, price: price(3500), description: 'Lusher', photos: [3, 1, 2], told }])
})

test('whoever saves a draft that another device has deleted makes it anew, once', async () => {
  const { names, put } = controlOf(server.url)
  const id = (await names()).listings.draft!
  const rowan = await open()
  await rowan.look(id)
  await put('listing', { deleted: true }, id)
  expect(await rowan.saveDraft(hoya, id)).toBeUndefined()
  expect(await rowan.publish(hoya, id)).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', stock: 3, photos: [3, 1, 2] }])
})

test('a draft that the device has sent twice is published once', async () => {
  const { put } = controlOf(server.url)
  const twin = { author: 'rowan', state: 'draft', privateData: { formId: 'f1', savedAt: 1 } }
  await Promise.all([put('listing', twin), put('listing', twin)])
  expect(await (await open()).publish(hoya)).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', title: hoya.values.title, photos: [3, 1, 2] }])
})

test('who goes on typing after a failure changes what was published, and no bid', async () => {
  const { fail, put } = controlOf(server.url)
  const auctionDate = new Date(Date.now() + 3_600_000).toISOString()
  const auction = withValues({ publicData: { type: 'auction', genus: 'hoya', currentAmount: 2000, auctionDate } })
  const rowan = await open()
  await fail({ path: '*own_listings/publish_draft', drop: 'after' })
  await fail({ path: '*own_listings/show', status: 503 })
  expect(await rowan.publish(auction)).toBe(0)
  const [{ id } = { id: '' }] = await made()
  await put('listing', { publicData: { currentAmount: 3100 } }, id)
  const values = { ...auction.values, description: 'Lusher' }
  expect(await rowan.publish({ ...auction, values, stockUpdate: { oldTotal: null, newTotal: 1 } })).toBeUndefined()
  const publicData = { currentAmount: 3100, canPayWithKlarna: false }
  expect(await made()).toMatchObject([{ id, description: 'Lusher', stock: 3, photos: [3, 1, 2], publicData }])
})

test('an auction whose end passes before it is published stays a draft', async () => {
  const rowan = await open()
  const endingIn = (ms: number) => new Date(Date.now() + ms).toISOString()
  const auction = (ms: number) => withValues({ publicData: { type: 'auction', auctionDate: endingIn(ms) } })
  expect(await rowan.publish(auction(0))).toBe('screen:listing:AuctionOver')
  expect(await made()).toMatchObject([{ state: 'draft', photos: [3, 1, 2] }])
  expect(await rowan.publish(auction(60_000))).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', stock: 3, publicData: { closedAuction: false } }])
})

test('the next listing ships from where the last one did, and begins with what it said', async () => {
  const rowan = await open()
  await rowan.publish(hoya)
  await vi.waitFor(() =>
    expect(rowan.getState().entities.myUser.protectedData).toMatchObject({
      lastListingValues: { ...hoya.values.publicData, description: 'Lush' },
      shippingAddressFrom: { ...home, origin: { lat: 30, lng: -97 } },
    }),
  )
  // Others learn what the species is called.
  const genera = () => controlOf(server.url).data('genuses')
  await vi.waitFor(async () =>
    expect((await genera()).find(({ id }) => id === 'hoya')?.species).toContainEqual({
      slug: 'kerrii',
      name: 'Kerrii',
    }),
  )
})

test('a plant lies where its address was put right to; a draft without one leaves the next plant the last one', async () => {
  const rowan = await open()
  const remembered = () => rowan.getState().entities.myUser.protectedData
  const miami = { ...home, city: 'Miami', zip: '33130', address: '1 Main St, Austin, TX 78701, United States' }
  const shippingPackage = { length: '12', width: '6', height: '6', weight: '1.5' }
  const publicData = { ...hoya.values.publicData, shippingPackage }
  expect(
    await rowan.saveDraft(
      withValues({ geolocation: undefined, privateData: { shippingAddressFrom: miami }, publicData }),
    ),
  ).toBeUndefined()
  const [{ geolocation } = {}] = await made()
  expect(geolocation?.lat).toBeCloseTo(25.8, 0)

  await rowan.saveDraft({
    formId: 'f2',
    values: {
      title: 'Fern',
      privateData: { shippingAddressFrom: { name: 'Rowan' } },
      publicData: { shippingPackage: { ...shippingPackage, height: '' } },
    },
  })
  await vi.waitFor(() => expect(remembered()?.lastListingValues).toMatchObject({ description: '', shippingPackage }))
  expect(remembered()?.shippingAddressFrom).toMatchObject({
    address: expect.stringContaining('Miami'),
    origin: geolocation,
  })
})

test('a seller without a payout account keeps their form, and nothing is listed', async () => {
  const basil = await openShop(server.url, 'basil')
  expect(await basil.publish(hoya)).toBe('screen:listing:NoPayout')
  expect(await basil.saveDraft(hoya)).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'draft' }])
})

test('a photo that has gone from the device since it was chosen is told from a lost connection', async () => {
  const rowan = await open()
  const photosToAdd = [photo(1), { ...photo(2), uri: 'blob:gone' }]
  expect(await rowan.publish({ ...hoya, imagesData: { selectedPhotos: [], photosToAdd } })).toBe(
    'Photo 2 is no longer on this device. Remove it and choose it again.',
  )
  expect(await rowan.publish(hoya)).toBeUndefined()
  expect(await made()).toMatchObject([{ photos: [3, 1, 2] }])
})

test('a session that is lost costs no photo: whoever signs in again goes on with those that were sent', async () => {
  const { fail, requests } = controlOf(server.url)
  const rowan = await open()
  await fail({ path: '*own_listings/create_draft', status: 403 })
  await fail({ path: '*current_user/show', status: 403 })
  rowan.dispatch(createListing(hoya, ['EditListingOnlyStep', { formId: 'f1' }]))
  await vi.waitFor(() => expect(selectCurrentUserIsSignedIn(rowan.getState())).toBe(false))
  await rowan.signIn()
  expect(await rowan.publish(hoya)).toBeUndefined()
  expect(await made()).toMatchObject([{ state: 'published', photos: [3, 1, 2] }])
  expect(await requests('*images/upload')).toHaveLength(3)
})

test.each([
  ['single', closeListing, 'closed', 'own_listings/close'],
  ['closed', openListing, 'published', 'own_listings/open'],
  ['draft', closeDraftListing, 'draft', 'own_listings/discard_draft'],
] as const)('%s: two devices and a lost answer do it once', async (name, begin, state, path) => {
  const { names, fail, data } = controlOf(server.url)
  const id = (await names()).listings[name]!
  const devices = [await open(), await open()]
  await fail({ path: `*${path}`, drop: 'after' })
  for (const { dispatch, getState } of devices) {
    dispatch(begin(id))
    await vi.waitFor(() => expect(getState().listingMoves[id]).toMatchObject({ result: 'success' }))
  }
  const isDeleted = begin === closeDraftListing
  expect((await data('listings')).find(listing => listing.id === id)).toMatchObject({ state, deleted: isDeleted })
})
