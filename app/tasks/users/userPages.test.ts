// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { createAppStore } from '../../store/store.ts'
import { fetchUser, fetchUserListings, type UserPage } from '../../store/users/user.ts'
import type { userWatcher } from './user.ts'

const server = testServer()
const { control } = server
let watcher: typeof userWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./user.ts')).userWatcher
})

async function setUp() {
  const client = createClient(server.url).client as unknown as MarketplaceClient
  const { dispatch, getState } = createAppStore([watcher], { client, tokenStore: {} as TokenStore }, () => {})
  const { users, listings } = (await control('GET', 'names')) as Record<'users' | 'listings', Record<string, string>>
  const rowan = users.rowan!
  const page = () => getState().user.pages[rowan]
  const ended = () =>
    vi.waitFor(() => {
      const { isFetchingUser, isLoadingListings } = getState().user
      expect({ ...isFetchingUser, ...isLoadingListings }).toEqual({})
    })
  const asked = async (path: string) =>
    ((await control('GET', `requests?path=*${path}`)) as { query: Record<string, string> }[]).map(({ query }) => query)
  return { dispatch, getState, rowan, users, listings, page, ended, asked }
}

test('the page of a person is found by username: who it is, what is on offer, what others say', async () => {
  const { dispatch, getState, rowan, page, ended } = await setUp()
  dispatch(fetchUser(null, 'Rowan'))
  await ended()
  expect(getState().user.idsByUsername).toEqual({ Rowan: rowan })
  expect(page()).toMatchObject({ numberOfItems: 12, hasNextPage: false, reviewsIdsOfCustomer: [] })
  expect(page()?.listingsToView).toHaveLength(12)

  const { users, reviews } = getState().entities
  expect(users[rowan]).toMatchObject({ numberOfFollowers: 10, profilePicture: expect.any(String) })
  expect(users[rowan]?.createdAt).toBeInstanceOf(Date)
  const first = reviews[page()!.reviewsIdsOfProvider[0]!]!
  expect(first).toMatchObject({ rating: 5, content: expect.stringContaining('Arrived in two days') })
  expect(users[first.authorId!]).toMatchObject({ metadata: { username: 'moss' }, profilePicture: expect.any(String) })
})

test.each([
  ['nobody has the username', undefined, { status: 404 }],
  ['the person cannot be read', 'users/show', { status: 500 }],
  ['the listings cannot be read', 'listings/query', { status: 500 }],
])('a look-up ends when %s, and tells who is unknown from who is out of reach', async (_, path, error) => {
  const { dispatch, getState, rowan, page, ended } = await setUp()
  if (path) await control('POST', 'fail', { path: `*${path}`, status: 500 })
  dispatch(path ? fetchUser(rowan) : fetchUser(null, 'nobody'))
  await ended()
  expect(page()).toBeUndefined()
  expect(getState().user.errorsOfUsers).toMatchObject({ [path ? rowan : 'nobody']: error })
})

test('reviews that cannot be read keep nothing else away', async () => {
  const { dispatch, rowan, page, ended } = await setUp()
  await control('POST', 'fail', { path: '*reviews/query', status: 500 })
  dispatch(fetchUser(rowan))
  await ended()
  expect(page()).toMatchObject({ numberOfItems: 12, reviewsIdsOfProvider: [] })
})

test("beside a plant a few others of its seller are read, and never in place of the seller's own page", async () => {
  const { dispatch, rowan, page, ended } = await setUp()
  dispatch(fetchUser(rowan, undefined, true))
  await ended()
  expect(page()).toMatchObject({ listingsToView: { length: 5 }, hasNextPage: true })

  // The person's own page goes on from there, and a further plant leaves its list alone.
  dispatch(fetchUserListings({ userId: rowan, showUnsold: false }))
  await ended()
  const whole = page()!
  expect(whole).toMatchObject({ hasNextPage: false } satisfies Partial<UserPage>)
  dispatch(fetchUser(rowan, undefined, true))
  await ended()
  expect(page()?.listingsToView).toEqual(whole.listingsToView)
})

test('whoever has scrolled through pages of plants keeps them when the person is read again', async () => {
  const { dispatch, getState, users, ended } = await setUp()
  const holly = users.holly!
  const values = { author: 'holly', photos: 0 }
  await control(
    'POST',
    'put',
    Array.from({ length: 201 }, () => ({ kind: 'listing', values })),
  )
  const counts = []
  for (const read of [fetchUser(holly), fetchUserListings({ userId: holly })]) {
    for (const next of [read, fetchUser(holly)]) {
      dispatch(next)
      await ended()
      counts.push(getState().user.pages[holly]?.listingsToView.length)
    }
  }
  dispatch(fetchUserListings({ userId: holly }))
  await ended()
  expect(counts).toEqual([100, 100, 200, 200])
  expect(getState().user.pages[holly]).toMatchObject({ listingsToView: { length: 201 }, hasNextPage: false })
})

test('listings that are there are asked for again only when forced; sold-out ones stay out if wished', async () => {
  const { dispatch, rowan, listings, page, ended, asked } = await setUp()
  dispatch(fetchUserListings({ userId: rowan, isNewSearch: true }))
  await ended()
  expect(page()?.listingsToView).toContain(listings['sold-out'])
  dispatch(fetchUserListings({ userId: rowan, isNewSearch: true }))
  await ended()
  expect(await asked('listings/query')).toHaveLength(1)
  dispatch(fetchUserListings({ userId: rowan, isNewSearch: true, forceReload: true, showUnsold: false }))
  await ended()
  expect(page()?.listingsToView).not.toContain(listings['sold-out'])
})
