// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { types } from './codec.ts'
import { type TestClient, createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
/**
 * Asks a write to answer with the listing, its images and its stock, so that the tests can check
 * the result without reading it again.
 */
const whole = { expand: true, include: ['images', 'currentStock'] }
let client: TestClient
let names: Record<'users' | 'listings', Record<string, string>>
let photos: string[]

// Signs in as rowan, so `client` writes as the owner of the plants. The names come before the
// photos, since the listing whose photos are borrowed is found by its name; the draft below needs
// images that the server already knows.
beforeEach(async () => {
  const seller = createClient(server.url)
  await seller.signIn('rowan')
  client = seller.client
  names = await server.control('GET', 'names')
  const { data } = await client.ownListings.show({ id: names.listings['pink-princess'], include: ['images'] })
  photos = data.data.relationships.images!.data.map(({ id }) => id.uuid)
})

/**
 * The counts lie in the metadata of the user who is told, under the id of the seller, here rowan;
 * a user without badges gives 0.
 */
const badgeOf = async (username: string) => {
  const users = (await server.control('GET', 'data/users')) as { name: string; metadata: { badgesByUsers?: object } }[]
  const badges: Record<string, number> = { ...users.find(({ name }) => name === username)?.metadata.badgesByUsers }
  return badges[names.users.rowan!] ?? 0
}

test('a plant from its draft to its end', async () => {
  const { ownListings, stock } = client
  const before = await badgeOf('iris')
  const publicData = { type: 'sell', hasStock: true, note: null, shippingPackage: { length: '8', width: '8' } }
  const values = { title: 'myDraft', description: 'Two leaves', images: photos, availabilityPlan: {}, publicData }
  const { data } = (await ownListings.createDraft(values, whole)).data
  const id = data.id.uuid
  expect(data.attributes).toMatchObject({ state: 'draft', price: null, description: 'Two leaves' })
  // The null `note` is not kept, and the flags follow the real stock: `hasStock: true` was sent,
  // but no stock is set yet.
  expect(data.attributes.publicData).toEqual({
    type: 'sell',
    shippingPackage: { length: '8', width: '8' },
    inStock: false,
    hasStock: false,
    hasStockInt: 0,
  })
  expect(data.relationships).toMatchObject({
    images: { data: { length: photos.length } },
    currentStock: { data: null },
  })

  // A stock that was never set is matched by null. It is 2 afterwards, so a caller who still
  // believes in 1 is refused.
  await stock.compareAndSet({ listingId: id, oldTotal: null, newTotal: 2 })
  await expect(stock.compareAndSet({ listingId: id, oldTotal: 1, newTotal: 5 })).rejects.toMatchObject({
    status: 409,
    data: { errors: [{ code: 'old-total-mismatch' }] },
  })

  const price = new types.Money(1250, 'USD')
  // Null removes a key, and a nested object is replaced whole, so the width goes. An empty
  // description comes back as null, and the title, which is not sent, stays.
  const changes = { price, description: '', images: [], publicData: { type: null, shippingPackage: { length: '9' } } }
  const changed = (await ownListings.update({ id: new types.UUID(id), ...changes }, whole)).data.data
  expect(changed.attributes).toMatchObject({ title: 'myDraft', price, description: null, state: 'draft' })
  // `hasStockInt` is 1 with two plants in stock: it is a flag, not a count.
  expect(changed.attributes.publicData).toEqual({
    shippingPackage: { length: '9' },
    inStock: true,
    hasStock: true,
    hasStockInt: 1,
  })
  expect(changed.relationships.images!.data).toEqual([])

  // Neither the draft nor its update moves the count. Publishing adds one, and closing and
  // reopening must not add a second.
  expect(await badgeOf('iris')).toBe(before)
  await ownListings.publishDraft({ id })
  expect(await badgeOf('iris')).toBe(before + 1)
  await ownListings.close({ id })
  expect((await ownListings.open({ id }, whole)).data.data.attributes.state).toBe('published')
  expect(await badgeOf('iris')).toBe(before + 1)
})

test.each([
  ['without a title', 400, 'create', { description: 'Two leaves' }],
  [
    'with a photo that nobody sent',
    400,
    'createDraft',
    { title: 'Hoya', images: ['6b7c2f4e-6a51-4d0c-9a3e-5f1d2c8b7a60'] },
  ],
  ['taking the title away', 400, 'update', { id: 'single', title: '' }],
  ["of somebody else's plant", 403, 'update', { id: 'own-shipping', title: 'Mine' }],
  ['of no listing', 404, 'update', { id: 'nothing', title: 'Mine' }],
  ['publishing what is public', 409, 'publishDraft', { id: 'single' }],
  ['discarding what is public', 409, 'discardDraft', { id: 'single' }],
  ['closing a draft', 409, 'close', { id: 'draft' }],
  ['reopening what is open', 409, 'open', { id: 'single' }],
] as const)('a write is refused %s: %i', async (_, status, call, fields) => {
  // The ids are looked up here because `names` is still empty when the table is built. A word that
  // names no listing, such as 'nothing', is sent as it is and gets the 404.
  const id = 'id' in fields ? { id: names.listings[fields.id] ?? fields.id } : {}
  await expect(client.ownListings[call]({ ...fields, ...id })).rejects.toMatchObject({ status })
})

test('a discarded draft is gone, and whoever is not signed in writes nothing', async () => {
  const id = names.listings.draft
  const { data } = (await client.ownListings.discardDraft({ id }, whole)).data
  // The answer to the discard still carries the listing, marked as deleted; reading it afterwards
  // gives 404.
  expect(data.attributes.deleted).toBe(true)
  await expect(client.ownListings.show({ id })).rejects.toMatchObject({ status: 404 })
  await expect(createClient(server.url).client.ownListings.create({ title: 'Hoya' })).rejects.toMatchObject({
    status: 403,
  })
})

test('followers hear of no private plant, and an auction whose end has passed is over at once', async () => {
  const before = await badgeOf('iris')
  // Sent as open although its end has passed, so the answer to the create call itself must already
  // show it closed.
  const publicData = { type: 'auction', closedAuction: false, auctionDate: '2020-01-01T00:00:00Z', isPrivate: true }
  const { data } = (await client.ownListings.create({ title: 'Hoya', publicData }, whole)).data
  expect(data.attributes).toMatchObject({
    state: 'published',
    publicData: { closedAuction: true, closedAuctionInt: 1 },
  })
  // The plant is public at once, without a draft, so `isPrivate` is what keeps the count where it
  // was.
  expect(await badgeOf('iris')).toBe(before)
})

test('a species that the shop did not know can be chosen from then on, once', async () => {
  const genuses = `${server.url}/services/cms/api/genuses`
  const species = { genusName: 'Hoyas', genusSlug: 'hoyas', speciesName: 'Sigillatis', speciesSlug: 'sigillatis' }
  const add = (body: object) =>
    fetch(genuses, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) })
  // Adding the same species again must succeed too, yet leave one entry: the exact list at the end
  // would fail on a duplicate.
  for (const _ of [1, 2]) expect((await add(species)).status).toBe(200)
  expect((await add({ ...species, speciesSlug: '' })).status).toBe(400)

  const { data } = (await (await fetch(`${genuses}?filters[slug][$eq]=hoyas&populate[species]=*`)).json()) as {
    data: { attributes: { species: { slug: string }[] } }[]
  }
  expect(data[0]!.attributes.species.filter(({ slug }) => slug === 'sigillatis')).toEqual([
    { slug: 'sigillatis', name: 'Sigillatis' },
  ])
})
