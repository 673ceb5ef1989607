/*
 * Checks how answers about listings become records and how these merge into what is known already.
 * answerOf builds an answer for one listing, pageOf joins several into a list, and take runs a
 * query's transform and then its merges, as a store would, without a request. The moment at which
 * a query is made counts, not just the moment of its answer: the tests on overtaken reads make
 * their queries first and feed them answers in another order.
 */
import { transit, types } from 'sharetribe-flex-sdk'
import { expect, test } from 'vitest'
import { getListingPrice } from '../../domain/listings/listingPrice.ts'
import { plainData } from '../../domain/plainData.ts'
import type { Entities, Listing } from '../../domain/records/records.ts'
import { transformAlgoliaEntities } from '../discovery/searchHits.ts'
import type { QueryConfig } from '../query.ts'
import { queryChangeListing, queryFetchListing } from './listing.ts'
import { queryFetchListings, queryMyFeedFetchNewestListings } from './listings.ts'

/**
 * The record turns this round: its location is [lng, lat], here [-80.2, 25.7].
 */
const place = { lat: 25.7, lng: -80.2 }
const made = '2026-03-01T10:00:00.000Z'
const seller = { displayName: 'Rowan B', metadata: { username: 'rowan', verified: true } }
const attributes = {
  title: 'Monstera',
  price: new types.Money(5000, 'USD'),
  geolocation: new types.LatLng(place.lat, place.lng),
  createdAt: new Date(made),
  publicData: { genus: 'monstera', featured: true },
  metadata: { totalViews: 3 },
}
const photo = (id: string) => ({ url: `/images/${id}`, width: 800, height: 600 })

/** A listing with what an answer tells of it, as it comes over the wire. */
function answerOf(id: string, more: object = {}, photos = ['p1'], parts = ['author', 'stock']) {
  // Its data part also serves as the head of the entity itself, so that a reference and the
  // included entity agree in id and type.
  const reference = (type: string, id: string) => ({ data: { id: new types.UUID(id), type } })
  const image = (id: string, variant: string) => ({
    ...reference('image', id).data,
    attributes: { variants: { [variant]: photo(id) } },
  })
  // The fields in more replace the usual ones whole: a publicData of only genus loses featured.
  const listing = {
    ...reference('listing', id).data,
    attributes: { ...attributes, ...more },
    relationships: {
      images: { data: photos.map(photo => reference('image', photo).data) },
      ...(parts.includes('author') && { author: reference('user', 'rowan') }),
      ...(parts.includes('stock') && { currentStock: reference('stock', `stock-${id}`) }),
    },
  }
  const author = {
    ...reference('user', 'rowan').data,
    attributes: { profile: seller },
    relationships: { profileImage: reference('image', 'face') },
  }
  const stock = { ...reference('stock', `stock-${id}`).data, attributes: { quantity: 2 } }
  // The author and the stock are included even where parts leaves out their relationships. It is
  // then the missing link that keeps their fields out of the listing.
  const included = [...photos.map(id => image(id, 'default')), image('face', 'square-small'), author, stock]
  // Writing and reading the transit format takes the SDK's types through the same encoding as a
  // real answer, before plainData makes plain values of them.
  return plainData(transit.read(transit.write({ data: listing, included }))) as { data: object; included: object[] }
}
/**
 * Nothing removes duplicates here: two answers bring the same author twice, and the transform has
 * to make one user of them.
 */
const pageOf = (...answers: ReturnType<typeof answerOf>[]) => ({
  data: answers.map(({ data }) => data),
  included: answers.flatMap(({ included }) => included),
})

type Records = Pick<Entities, 'listings' | 'users'>
type Query = QueryConfig<Pick<ReturnType<typeof transformAlgoliaEntities>, 'listings' | 'users'>>
/**
 * Gives a new pair of records and leaves the merging to the query's own update functions, so that
 * a test can compare the states before and after an answer.
 */
const take = (now: Records, { transform, update }: Query, answer: unknown): Records => {
  const next = transform(answer)
  return { listings: update.listings!(now.listings, next.listings), users: update.users!(now.users, next.users) }
}

const nothing: Records = { listings: {}, users: {} }
const call = () => Promise.resolve({})
/**
 * Functions and not constants, since a query gets its place in the order of reads when it is made.
 * A shared one would keep its first place.
 */
const list = () => queryFetchListings(call)
const single = () => queryFetchListing('a', call)

test('each answer overwrites only what it carried, and what stays equal stays the same object', () => {
  const listed = take(nothing, list(), pageOf(answerOf('a')))
  expect(listed.listings.a).toMatchObject({
    name: 'Monstera',
    amount: 5000,
    price: { amount: 5000, currency: 'USD' },
    location: [place.lng, place.lat],
    currentStock: { quantity: 2 },
    isSoldOut: false,
    authorUserName: 'rowan',
    authorIsVerified: true,
    authorProfileImage: '/images/face',
  })

  const changes = { description: 'Two leaves', state: 'published', publicData: { genus: 'monstera' } }
  // Without author and stock among its parts this answer says nothing of either, so isSoldOut and
  // authorUserName must survive from the list.
  const opened = take(listed, single(), answerOf('a', changes, ['p1', 'p2', 'p3'], []))
  expect(opened.listings.a).toMatchObject({ isSoldOut: false, authorUserName: 'rowan', description: 'Two leaves' })
  // toEqual shows that publicData is replaced and not merged: featured, which the list had
  // brought, is gone.
  expect(opened.listings.a?.publicData).toEqual({ genus: 'monstera' })
  expect(opened.listings.a?.images).toHaveLength(3)

  // Repeats the publicData of the opened listing, as the usual one has featured and would count as
  // a change. The single photo p1 must not push out the three that are known.
  const again = pageOf(answerOf('a', { publicData: { genus: 'monstera' } }))
  const relisted = take(opened, list(), again)
  // toBe asks for the same object; a rebuilt copy with equal content would fail.
  expect(relisted.listings).toBe(opened.listings)
  expect(relisted.users).toBe(opened.users)

  const raised = take(relisted, list(), pageOf(answerOf('a', { price: new types.Money(6000, 'USD') }), answerOf('b')))
  expect(raised.listings.a).toMatchObject({
    amount: 6000,
    description: 'Two leaves',
    images: opened.listings.a?.images,
  })
})

test('a line of an invoice that cannot be read leaves it without a sum, not with a smaller one', () => {
  // Three ways to be unreadable: a price that is a bare number, a quantity in words, and a line
  // that is no object. The listing still has its own price of 5000, which must not step in for the
  // sum.
  const lines = [{ price: 5 }, { price: { amount: 300, currency: 'USD' }, quantity: 'two' }, 5]
  for (const extraListings of lines.map(line => [line])) {
    const { listings } = take(nothing, single(), answerOf('a', { publicData: { isQuickSell: true, extraListings } }))
    expect(getListingPrice(listings.a!)).toBeUndefined()
  }
})

test('a plant that was taken down counts as on sale once a list has it again', () => {
  const closed = take(nothing, single(), answerOf('a', { state: 'closed' }))
  expect(closed.listings.a?.isClosed).toBe(true)
  // This answer carries no state at all, so isClosed turns false because a list has the plant, not
  // because an attribute says so.
  expect(take(closed, list(), pageOf(answerOf('a'))).listings.a?.isClosed).toBe(false)
})

test('a list that was asked for before a plant was closed does not open it again', () => {
  // The list is made first but answered last, which makes it the older word on a.
  const [before, closing] = [list(), single()]
  const closed = take(nothing, closing, answerOf('a', { state: 'closed' }))
  // The order is kept for each listing by itself: a stays closed, while b, of which no later read
  // exists, is taken from the same page.
  const listed = take(closed, before, pageOf(answerOf('a'), answerOf('b')))
  expect([listed.listings.a, listed.listings.b?.name]).toEqual([closed.listings.a, 'Monstera'])
})

test('a saved change stands, also where a read was asked for and answered while it was on its way', () => {
  // The change is made first, then both reads. The first read is answered before the change and
  // still counts. When the change is answered it takes a new turn, later than both reads, so the
  // late one is dropped and the map stays the same object.
  const [change, read, late] = [queryChangeListing('a', call), single(), single()]
  const seen = take(nothing, read, answerOf('a'))
  const saved = take(seen, change, answerOf('a', { title: 'Monstera Thai' }))
  expect(saved.listings.a?.name).toBe('Monstera Thai')
  expect(take(saved, late, answerOf('a')).listings).toBe(saved.listings)
})

test('a gallery gives way to a whole one, also to a smaller one', () => {
  const three = take(nothing, single(), answerOf('a', {}, ['p1', 'p2', 'p3']))
  // A single read is no excerpt, so its one photo is the whole gallery and replaces all three.
  expect(take(three, single(), answerOf('a', {}, ['p2'])).listings.a?.images).toEqual([
    { imageId: 'p2', ...photo('p2') },
  ])
  expect(take(three, single(), answerOf('a', {}, [])).listings.a?.images).toEqual([])
  // Even from a list an empty gallery is final: with no first photo, isGalleryPartial is false.
  expect(take(three, list(), pageOf(answerOf('a', {}, []))).listings.a?.images).toEqual([])
})

test('the search service and the marketplace give the same record of a listing', () => {
  // The same plant as the search service tells it: plain price and place, the time as text, and
  // photos without ids. objectID is a field that must not reach the record.
  const hit = {
    id: 'a',
    objectID: 'a',
    attributes: { ...attributes, price: { amount: 5000, currency: 'USD' }, geolocation: place, createdAt: made },
    author: { id: 'rowan', profile: seller, profileImage: '/images/face' },
    currentStock: { quantity: 2 },
    images: [photo('p1')],
  }
  const found = transformAlgoliaEntities({ hits: [hit] })
  const listed = list().transform(pageOf(answerOf('a')))
  // Images are compared apart because those of the marketplace have an imageId and those of a hit
  // do not. The other fields have to be equal.
  const { images, ...others } = listed.listings.a as Listing
  expect(found).toEqual({ ...listed, listings: { a: { ...others, images: [photo('p1')] } } })
  expect(images).toEqual([{ imageId: 'p1', ...photo('p1') }])
})

// In the last row the limit is exactly the time at which a was made, and a is left out, since only
// later times pass. The draft was made at that moment too, but its publishOrRestockTimestamp is
// two days later and keeps it in.
test.each([
  ['everything, in the order of the answer', [], undefined, ['b', 'a', 'new', 'draft']],
  ['not the excluded ones', ['a'], undefined, ['b', 'new', 'draft']],
  ['only what came out since; without a time of its own a listing is new', [], made, ['b', 'new', 'draft']],
])('a list gives %s', (_, excluded, newerThan, ids) => {
  const page = pageOf(
    answerOf('b', { createdAt: new Date('2026-03-02') }),
    answerOf('a'),
    answerOf('new', { createdAt: undefined }),
    answerOf('draft', { publicData: { publishOrRestockTimestamp: Date.parse('2026-03-03') } }),
  )
  const found = queryMyFeedFetchNewestListings(call, newerThan, { excludedIds: excluded }).transform(page)
  expect(found.listingsIds).toEqual(ids)
  expect(Object.keys(found.listings).sort()).toEqual([...ids].sort())
  // Four answers bring the same seller, and he appears once, also where a listing of his was left
  // out.
  expect(Object.keys(found.users)).toEqual(['rowan'])
})
