// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { lastVisitStored } from '../../store/app.ts'
import { fetchMyFeed } from '../../store/discovery/myFeed.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { getCurrentUser, userDataFetched } from '../../store/users/currentUser.ts'
import type { myFeedWatcher } from './myFeed.ts'

const server = testServer()
const { control } = server
let watcher: typeof myFeedWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./myFeed.ts')).myFeedWatcher
})

const hours = (age: number) => new Date(Date.now() - age * 3_600_000).toISOString()

interface Plant {
  genus: string
  /** In hours. */
  age?: number
  restocked?: number
  views?: number
  stock?: number
}

/** Every plant by its id. */
const names: Record<string, string> = {}
async function putOut(plants: Record<string, Plant>) {
  const puts = Object.entries(plants).map(([id, { genus, age = 48, restocked = age, views = 0, stock = 1 }]) => {
    const publicData = { genus, publishOrRestockTimestamp: Date.parse(hours(restocked)) }
    return {
      kind: 'listing',
      id,
      values: { createdAt: hours(age), publicData, metadata: { viewsByCurrentDay: views }, stock },
    }
  })
  await control('POST', 'put', puts)
  const { listings } = (await control('GET', 'names')) as { listings: Record<string, string> }
  for (const [name, id] of Object.entries(listings)) names[id] = name
}

/** A marketplace with these plants, and a person who follows hoyas, keeps looking at acers and was here yesterday. */
async function setUp(plants: Record<string, Plant>) {
  await control('POST', 'reset', { seed: 'people' })
  await putOut(plants)
  const client = createClient(server.url).client as unknown as MarketplaceClient
  const { dispatch, getState } = createAppStore(
    [watcher, ({ every }) => every(getCurrentUser, task => task.put(userDataFetched()))],
    { client, tokenStore: {} as TokenStore },
    () => {},
  )
  const follow = (...genusesFollowed: string[]) =>
    dispatch(
      updateRecords({ myUser: () => ({ privateData: { genusesFollowed, genusesInterests: ['acer', 'hoyas'] } }) }),
    )
  follow('hoyas')
  dispatch(lastVisitStored(hours(24)))

  const feed = () => getState().MyFeedScreen
  const load = async (isNewSearch = false, isRefreshing = false) => {
    dispatch(fetchMyFeed({ isNewSearch, isRefreshing }))
    await vi.waitFor(() => expect(feed().isLoading).toBe(false))
  }
  const shown = () =>
    feed()
      .listingsToView.map(id => names[id])
      .join(' ')
  const asked = async () => {
    const requests = (await control('GET', 'requests?path=*listings/query')) as { query: Record<string, string> }[]
    return requests.filter(({ query }) => !query.ids).map(({ query }) => `${query.pub_genus ?? 'all'} ${query.page}`)
  }
  return { dispatch, getState, follow, feed, load, shown, asked }
}

const garden = {
  hoya: { genus: 'hoyas', views: 1 },
  acer: { genus: 'acer', views: 2 },
  moss: { genus: 'moss', views: 3 },
}

test("the person's genera come first, then all others, and each refresh begins with them", async () => {
  const { feed, load, shown, asked } = await setUp(garden)
  await load(true)
  expect([shown(), feed().hasNextPage]).toEqual(['acer hoya', true])
  await load()
  expect([shown(), feed().hasNextPage]).toEqual(['acer hoya moss', false])
  await load(true, true)
  expect(shown()).toBe('acer hoya')
  expect(await asked()).toEqual(['hoyas,acer 1', 'all 1', 'hoyas,acer 1'])
})

test.each([
  ['since the last visit', hours(24)],
  ['during the first visit', null],
])('what comes out %s stands first in the next beginning, also once nothing counts as new', async (_, lastVisit) => {
  const { dispatch, feed, load, shown } = await setUp(garden)
  dispatch(lastVisitStored(lastVisit))
  await load(true)
  await putOut({ fresh: { genus: 'hoyas', age: 0 } })
  dispatch(lastVisitStored(null))
  await load(true)
  expect([shown(), feed().newListings]).toEqual(['fresh acer hoya', []])
})

test('another choice of genera begins with these, and new ones are looked for among them', async () => {
  const { follow, load, shown, asked } = await setUp({ ...garden, fresh: { genus: 'moss', age: 1 } })
  await load(true)
  await load()
  follow('moss')
  await load(true)
  expect(shown()).toBe('fresh moss acer hoya')
  expect((await asked()).at(-1)).toBe('moss,acer,hoyas 1')
})

test('what came out since the last visit is found wherever it stands, complete and still on sale', async () => {
  const many = Object.fromEntries(Array.from({ length: 50 }, (_, i) => [`hoya ${i}`, { genus: 'hoyas', views: 9 }]))
  const { getState, feed, load } = await setUp({
    ...many,
    newest: { genus: 'hoyas', age: 1 },
    newer: { genus: 'acer', age: 2 },
    restocked: { genus: 'acer', restocked: 3, views: 10 },
    sold: { genus: 'hoyas', age: 1, stock: 0 },
    other: { genus: 'moss', age: 1, views: 99 },
  })
  const fresh = () => feed().newListings.map(id => names[id])
  await load(true)
  expect(fresh()).toEqual(['newest', 'newer', 'restocked'])
  expect(feed().listingsToView).toHaveLength(50)
  for (const id of feed().newListings)
    expect(getState().entities.listings[id]).toMatchObject({ images: [{ url: expect.any(String) }] })
  await load()
  await load()
  expect(fresh()).toEqual(['newest', 'newer', 'restocked', 'other'])
  expect(feed().listingsToView).toHaveLength(54)
})

test('without a last visit nothing is new, and without a search service the feed still comes', async () => {
  const { dispatch, feed, load, shown } = await setUp({ hoya: { genus: 'hoyas', age: 1 } })
  await control('POST', 'fail', { path: '*/search/*', status: 500 })
  await load(true)
  expect([shown(), feed().newListings]).toEqual(['hoya', feed().listingsToView])
  dispatch(lastVisitStored(null))
  await load(true)
  expect([shown(), feed().newListings]).toEqual(['hoya', []])
})

test('pages that bring nothing new are passed over until there is something to see', async () => {
  const { load, shown, asked } = await setUp({ moss: { genus: 'moss' } })
  // Nobody sells what the person follows.
  await load(true)
  await vi.waitFor(() => expect(shown()).toBe('moss'))
  expect(await asked()).toEqual(['hoyas,acer 1', 'all 1'])
})

test('a failed page leaves what is shown, and another try goes on there', async () => {
  const { feed, load, shown, asked } = await setUp(garden)
  await load(true)
  await control('POST', 'fail', { path: '*listings/query', status: 500, times: 1 })
  await load()
  expect([shown(), feed().error]).toEqual(['acer hoya', expect.objectContaining({ status: 500 })])
  await load()
  expect([shown(), feed().error]).toEqual(['acer hoya moss', null])
  expect(await asked()).toEqual(['hoyas,acer 1', 'all 1', 'all 1'])
})
