// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import * as listings from '../../store/discovery/foundListings.ts'
import { listingsLoaded } from '../../store/discovery/search.ts'
import { liveListingsLoaded } from '../../store/live/listings.ts'
import type { PageRequest } from '../../store/paging.ts'
import { fetchQuickListings } from '../../store/selling/invoices.ts'
import { createAppStore } from '../../store/store.ts'
import type { AppWatcher } from '../watcher.ts'

/** Whose pages are open. */
const open: string[] = []
vi.mock('../../navigation/service.ts', () => ({ openListingIds: () => open }))

const server = testServer()
const { control } = server
let watchers: AppWatcher[]

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  const { resourcesWatcher } = await import('./resources.ts')
  const { clearListingsWatcher } = await import('../listings/clearListings.ts')
  const { quickListingsWatcher } = await import('../selling/invoices.ts')
  watchers = [resourcesWatcher, quickListingsWatcher, clearListingsWatcher]
})

async function start(username?: string) {
  const { client, session, signIn } = createClient(server.url)
  if (username) await signIn(username)
  const tokenStore = { getToken: async () => session.token } as unknown as TokenStore
  const services = { client: client as unknown as MarketplaceClient, tokenStore }
  const { dispatch, getState } = createAppStore(watchers, services, () => {})
  const slice = () => getState().listingsScreen
  const settled = () => vi.waitFor(() => expect(slice().isLoadingResourceListings).toBe(false))
  const list = (name: string) => slice().listingsByResource[name] ?? []
  return { client, dispatch, getState, slice, settled, list }
}
const { fetchResourceListings } = listings

test('a named list grows page by page, also when one page is asked for twice; a refresh replaces it', async () => {
  const { dispatch, slice, settled, list } = await start()
  const more = (isNewSearch?: boolean) =>
    dispatch(fetchResourceListings('Hoyas', { pub_genus: 'hoyas' }, 'createdAt', 4, isNewSearch))
  more()
  await settled()
  const first = list('Hoyas')
  expect(first).toHaveLength(4)

  more()
  more()
  await settled()
  expect(list('Hoyas').slice(0, 4)).toEqual(first)
  expect(new Set(list('Hoyas')).size).toBe(8)
  expect(list('Hoyas')).toHaveLength(8)
  expect(slice().listingsByResourceMeta.Hoyas).toMatchObject({ endCursor: 3, hasNextPage: true })

  await control('POST', 'fail', { path: '*listings/query', status: 500 })
  more(true)
  await settled()
  expect(slice()).toMatchObject({ resultResourceListings: 'failure', loadingByResource: { Hoyas: false } })
  expect(list('Hoyas')).toHaveLength(8)
  more(true)
  await settled()
  expect(list('Hoyas')).toEqual(first)
})

test('lists have questions of their own, which a request can change', async () => {
  const { dispatch, getState, settled, list } = await start()
  dispatch(fetchResourceListings('auctionListings'))
  dispatch(fetchResourceListings('resourceListings', { meta_featured: false, pub_genus: 'hoyas' }))
  await settled()
  const kinds = (name: string) =>
    new Set(
      list(name).map(id => getState().entities.listings[id]?.publicData[name === 'auctionListings' ? 'type' : 'genus']),
    )
  expect([kinds('auctionListings'), kinds('resourceListings')]).toEqual([new Set(['auction']), new Set(['hoyas'])])
})

test('the lists of live shows are read together', async () => {
  const { dispatch, list } = await start()
  // Its next heartbeat is a little late.
  await control('POST', 'put', { kind: 'listing', id: 'show-soon', values: { publicData: { liveAt: '-70s' } } })
  dispatch(listings.fetchAllRessources(true))
  await vi.waitFor(() => expect(list('replaysLives')).toHaveLength(1))
  expect(['trendingLives', 'heroLives', 'upNextLives'].map(name => list(name).length)).toEqual([2, 3, 3])
})

test('however many shows are planned, what is on air is among the first', async () => {
  const { dispatch, list } = await start()
  const planned = { author: 'moss', publicData: { type: 'live', isFinished: false, liveDate: '+1h' } }
  await control(
    'POST',
    'put',
    Array.from({ length: 12 }, () => ({ kind: 'listing', values: planned })),
  )
  const { shows } = (await control('GET', 'names')) as { shows: Record<string, string> }
  dispatch(listings.fetchAllRessources(true))
  await vi.waitFor(() => expect(list('heroLives')).toHaveLength(10))
  expect(list('heroLives').slice(0, 2)).toEqual([shows['show-on-air'], shows['show-coming']])
})

test('an answer that comes late does not undo a newer one', async () => {
  const { client, dispatch, settled, list } = await start()
  const { query } = client.listings
  const late = Promise.withResolvers<void>()
  const oldAnswer = Promise.withResolvers<void>()
  client.listings.query = async params => {
    client.listings.query = query
    const answer = await query(params)
    oldAnswer.resolve()
    await late.promise
    return answer
  }
  const newest = () => dispatch(fetchResourceListings('newest', {}, 'createdAt', 4, true))
  newest()
  await oldAnswer.promise
  await control('POST', 'put', { kind: 'listing', values: { createdAt: '+0s' } })
  newest()
  await settled()
  const shown = list('newest')
  expect(shown).toHaveLength(4)
  late.resolve()
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(list('newest')).toEqual(shown)
})

test("a seller's invoices have a list of their own", async () => {
  const { dispatch, getState } = await start('rowan')
  const invoices = () => getState().quickListings
  const load = async (page?: PageRequest) => {
    dispatch(fetchQuickListings(page))
    await vi.waitFor(() => expect(invoices().isLoading).toBe(false))
  }
  const publicData = { isPrivate: true, isQuickSell: true }
  await control('POST', 'put', { kind: 'listing', values: { author: 'rowan', state: 'draft', publicData } })
  await load()
  expect(invoices().listingsToView).not.toHaveLength(0)
  const found = invoices().listingsToView.map(id => getState().entities.listings[id])
  expect(found.every(listing => listing?.publicData.isQuickSell && listing.state === 'published')).toBe(true)

  await control('POST', 'fail', { path: '/api/my-private-listings', status: 500 })
  await load()
  expect(invoices()).toMatchObject({ result: 'failure', error: { status: 500 } })

  await control(
    'POST',
    'put',
    Array.from({ length: 100 }, () => ({ kind: 'listing', values: { author: 'rowan', stock: 1, publicData } })),
  )
  await load()
  expect(invoices()).toMatchObject({ hasNextPage: true, listingsToView: { length: 100 } })
  for (const payload of [{}, undefined]) {
    await load(payload)
    expect(invoices().listingsToView).toHaveLength(100 + found.length)
  }
})

test('listings that nothing shows any more are dropped, and only those', async () => {
  const { dispatch, getState, settled, list } = await start()
  dispatch(fetchResourceListings('before', {}, 'createdAt', 5))
  await settled()
  const before = list('before')
  dispatch(fetchResourceListings('before', {}, '-createdAt', 4, true))
  dispatch(fetchResourceListings('beside', {}, 'price', 4))
  dispatch(listings.similarListingsLoaded('x', [before[0]!]))
  const result = (id: string) => ({ listingsToView: [id], usersToView: [], totalItems: 1 })
  dispatch(listingsLoaded('open', result(before[2]!)))
  dispatch(listingsLoaded('closed', result(before[3]!)))
  open.push(before[1]!)
  dispatch(liveListingsLoaded('show', [before[4]!]))
  await settled()
  dispatch(listings.clearUnusedListings('closed'))
  const kept = [...list('before'), ...list('beside'), ...before.slice(0, 3), before[4]]
  expect(new Set(Object.keys(getState().entities.listings))).toEqual(new Set(kept))
  expect(kept).not.toContain(before[3])
})
