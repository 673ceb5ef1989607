// @vitest-environment node
import { beforeAll, expect, test } from 'vitest'
import { type TestClient, type TestResource, createBackend, createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
let client: TestClient
let names: { users: Record<string, string>; listings: Record<string, string> }

beforeAll(async () => {
  client = createClient(server.url).client
  names = await server.control('GET', 'names')
})

const pub = ({ attributes }: TestResource) => attributes.publicData
const isPublicSale = { pub_isPrivate: false, pub_type: 'sell,auction' }

/** Every listing that fits a question must fit its rule, and something must fit. */
test.each<[string, object, (listing: TestResource) => boolean]>([
  ['any of several texts', { pub_genus: 'monstera, hoyas' }, one => /^(monstera|hoyas)$/.test(pub(one).genus)],
  [
    'a range without its end',
    { price: '1000,2000' },
    ({ attributes: { price } }) => price.amount >= 1000 && price.amount < 2000,
  ],
  ['an open range', { pub_currentAmount: '40000,' }, one => pub(one).currentAmount >= 40_000],
  ['one number', { pub_hasStockInt: 0 }, one => !pub(one).inStock],
  ['a boolean that some lack', { meta_featured: false }, ({ attributes }) => !attributes.metadata.featured],
  ['words in any order', { keywords: 'princess PINK' }, one => pub(one).species === 'Pink Princess'],
  ['a stock', { minStock: 5 }, one => pub(one).hasStock],
  ['a seller', { author_id: 'sage' }, ({ attributes }) => attributes.metadata.sellerUsername === 'sage'],
  [
    'both parents',
    { pub_parentSpeciesA: 'regale', pub_parentSpeciesB: 'besseae' },
    one => pub(one).genus === 'anthurium',
  ],
])('listings by %s', async (_, question, fits) => {
  const params = 'author_id' in question ? { author_id: names.users.sage } : question
  const { data } = await client.listings.query({ ...isPublicSale, ...params })
  expect(data.data.length).toBeGreaterThan(0)
  expect(data.meta.totalItems).toBeLessThan(113)
  expect(data.data.filter(one => !fits(one))).toEqual([])
})

test('the order of the shop: open auctions and stock first, then the key; a missing value is last either way', async () => {
  const sort = '-pub_closedAuctionInt,pub_hasStockInt,-pub_currentAmount'
  const first = (await client.listings.query({ ...isPublicSale, sort })).data.data
  const amounts = first.map(one => pub(one).currentAmount as number)
  expect(amounts).toEqual(amounts.toSorted((a, b) => a - b))

  const { data } = await client.listings.query({ ...isPublicSale, sort, page: 2 })
  expect(data.data.slice(-2).map(one => pub(one).closedAuction)).toEqual([true, true])
  expect(data.data.slice(-4, -2).map(one => pub(one).hasStock)).toEqual([false, false])
  expect(data.meta).toEqual({ page: 2, perPage: 100, totalItems: 113, totalPages: 2 })

  for (const key of ['pub_auctionDateTimestamp', '-pub_auctionDateTimestamp']) {
    const found = (await client.listings.query({ ...isPublicSale, sort: key, perPage: 5 })).data.data
    expect(found.map(one => pub(one).type)).toEqual(['auction', 'auction', 'auction', 'auction', 'sell'])
  }
  const [newest] = (await client.listings.query({ perPage: 1 })).data.data
  expect(newest!.attributes.title).toBe('Philodendron Pink Princess 🌱')
})

test('sparse fields, one picture each, authors once', async () => {
  const { data } = await client.listings.query({
    ids: [names.listings['pink-princess'], names.listings['no-stock'], names.listings.draft],
    include: ['author', 'author.profileImage', 'images', 'currentStock'],
    'fields.listing': ['title', 'price'],
    'fields.user': ['profile.displayName'],
    'fields.image': ['variants.default'],
    'limit.images': 1,
  })
  expect(data.data.map(one => Object.keys(one.attributes))).toEqual([
    ['title', 'price'],
    ['title', 'price'],
  ])
  expect(data.data.map(one => one.relationships.images!.data.length)).toEqual([1, 1])
  expect(data.data[1]!.relationships.currentStock).toEqual({ data: null })
  const authors = data.included.filter(one => one.type === 'user')
  expect(authors.map(one => one.attributes)).toEqual([{ profile: { displayName: 'Rowan H' } }])
  expect(data.included.find(one => one.type === 'stock')!.attributes).toEqual({ quantity: 3 })
})

test.each([
  ['closed', 200],
  ['invoice-ann', 200],
  ['draft', 404],
])('a link to the listing "%s" answers %i', async (name, status) => {
  const answer = client.listings.show({ id: names.listings[name] })
  if (status === 200) expect((await answer).data.data.attributes.deleted).toBe(false)
  else await expect(answer).rejects.toMatchObject({ status, data: { errors: [{ code: 'not-found' }] } })
})

test.each([
  ['rowan', 'draft', 200],
  ['iris', 'draft', 403],
  [undefined, 'single', 403],
  ['rowan', 'nothing', 404],
])('%s reads the listing "%s" as its seller: %i', async (username, name, status) => {
  const seller = createClient(server.url)
  if (username) await seller.signIn(username)
  const answer = seller.client.ownListings.show({ id: names.listings[name] ?? name })
  if (status !== 200) return expect(answer).rejects.toMatchObject({ status })
  const { privateData } = (await answer).data.data.attributes
  expect(privateData.shippingAddressFrom).toMatchObject({ city: 'Portland' })
})

test('sellers find all that is theirs, the newest first, whatever has become of it', async () => {
  const seller = createClient(server.url)
  await expect(seller.client.ownListings.query()).rejects.toMatchObject({ status: 403 })
  await seller.signIn('rowan')
  await server.control('POST', 'put', { kind: 'listing', id: 'closed', values: { deleted: true } })
  const { data, meta } = (await seller.client.ownListings.query({ perPage: 70, include: ['currentStock'] })).data
  const found = data.map(({ id }) => Object.keys(names.listings).find(name => names.listings[name] === id.uuid))
  expect(found).toEqual(expect.arrayContaining(['draft', 'sold-out', 'auction-sold', 'invoice-ann']))
  expect([found[0], found.includes('closed'), meta.totalItems]).toEqual(['pink-princess', false, found.length])
  expect(data[0]!.attributes.privateData.shippingAddressFrom).toMatchObject({ city: 'Portland' })
})

test('whoever looks at a listing is counted, with or without a session', async () => {
  const backend = createBackend(server.url)
  const countView = (listingId = '') => backend('countView', { listingId })
  await countView(names.listings['pink-princess'])
  expect((await countView(names.listings['pink-princess'])).status).toBe(200)
  expect((await countView('nothing')).status).toBe(404)
  const { data } = await client.listings.show({ id: names.listings['pink-princess'] })
  expect(data.data.attributes.metadata).toMatchObject({ totalViews: 216, viewsByCurrentDay: 50 })
})

test('a photo is drawn once and then found unchanged', async () => {
  const { data } = await client.listings.show({ id: names.listings.single, include: ['images'] })
  const { url } = data.included[0]!.attributes.variants.default
  const photo = await fetch(url)
  expect(photo.headers.get('Content-Type')).toBe('image/png')
  const again = await fetch(url, { headers: { 'If-None-Match': photo.headers.get('ETag')! } })
  expect(again.status).toBe(304)
})

test('a page that is no number is refused', async () => {
  await expect(client.listings.query({ page: 'two' })).rejects.toMatchObject({ status: 400 })
})
