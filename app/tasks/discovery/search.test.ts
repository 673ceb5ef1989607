// @vitest-environment node
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { queryParamsByResources } from '../../domain/discovery/listingResources.ts'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import { clearUnusedListings } from '../../store/discovery/foundListings.ts'
import { fetchListings, noResults, restoreSearchesHistory } from '../../store/discovery/search.ts'
import { deleteToken } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import type { searchWatcher } from './search.ts'
import { kept } from '../testDevice.ts'

vi.mock('../../device/storage/storage', () => import('../testDevice.ts'))

const server = testServer()
const { control } = server
let watcher: typeof searchWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./search.ts')).searchWatcher
})
beforeEach(() => kept.clear())

function start(client = createClient(server.url).client as unknown as MarketplaceClient) {
  const { dispatch, getState } = createAppStore([watcher], { client, tokenStore: {} as TokenStore }, () => {})
  const slice = () => getState().listingsScreen
  const results = (id = 'one') => slice().searches[id] ?? noResults
  const ask = (label: string, id = 'one') => {
    const filters = namedSearch(label, { keywords: label })
    dispatch(fetchListings(id, { filters, isNewSearch: true, searchToSaveInHistory: { data: filters } }))
  }
  const settled = () =>
    vi.waitFor(() => expect(Object.values(slice().searches).some(({ isLoading }) => isLoading)).toBe(false))
  const search = async (label: string) => {
    ask(label)
    await settled()
  }
  const history = () => slice().searchesHistory?.map(({ keywords }) => keywords)
  const genera = (id?: string) => [
    ...new Set(results(id).listingsToView.map(id => getState().entities.listings[id]?.publicData.genus)),
  ]
  return { dispatch, slice, results, ask, settled, search, history, genera }
}

test('the newest searches are remembered, each once, also after a restart and when they failed', async () => {
  const { search, history, results } = start()
  for (let number = 1; number <= 12; number++) await search(`hoya ${number}`)
  await search('hoya 5')
  // Narrowed down, or opened by a link.
  await search('')
  expect(history()).toEqual([5, 12, 11, 10, 9, 8, 7, 6, 4, 3].map(number => `hoya ${number}`))

  await control('POST', 'fail', { path: '*listings/query', status: 500 })
  await search('fern')
  expect(results()).toMatchObject({ result: 'failure', error: { status: 500 } })
  expect(history()?.[0]).toBe('fern')

  const next = start()
  next.dispatch(restoreSearchesHistory())
  await vi.waitFor(() => expect(next.history()).toEqual(history()))
  expect(next.slice().searchesHistory?.[0]).toMatchObject({ date: expect.any(String) })
})

test('further pages follow the first, each plant once, and ask for the same', async () => {
  const { dispatch, search, settled, results } = start()
  await search('')
  const { listingsToView: first, totalItems, filters } = results()
  expect(first).toHaveLength(48)
  expect(totalItems).toBeGreaterThan(96)

  dispatch(fetchListings('one'))
  // What is on screen stays.
  expect(results()).toMatchObject({ totalItems, isLoading: true })
  await settled()
  dispatch(fetchListings('one'))
  await settled()
  expect(results().listingsToView.slice(0, 48)).toEqual(first)
  expect(results()).toMatchObject({ hasNextPage: false, totalItems, filters })
  expect(results().listingsToView).toHaveLength(totalItems)
  expect(new Set(results().listingsToView).size).toBe(totalItems)
})

test('a newer search takes the place of one that still runs, but not that of another screen', async () => {
  const { ask, search, settled, genera, history } = start()
  await control('POST', 'fail', { path: '*listings/query', match: 'hoya', times: 2, delayMs: 200 })
  ask('hoya')
  ask('hoya', 'below')
  await search('monstera')
  await settled()
  expect([genera(), genera('below'), history()]).toEqual([['monstera'], ['hoyas'], ['monstera', 'hoya']])
})

test.each([
  ['a log-out', deleteToken()],
  ['the end of its screen', clearUnusedListings('one')],
])('a search that %s overtook leaves nothing behind', async (_, overtake) => {
  const { promise: answer, resolve: letItCome } = Promise.withResolvers<object>()
  const { ask, dispatch, slice } = start({ listings: { query: () => answer } } as unknown as MarketplaceClient)
  ask('hoya')
  dispatch(overtake)
  const before = slice()
  kept.clear()
  letItCome({ status: 200, data: { data: [] } })
  await new Promise(setImmediate)
  expect(slice()).toBe(before)
  expect(kept.size).toBe(0)
})

test('what is trending is looked for in the present week, however old the link is', async () => {
  const query = vi.fn(async (_asked: object) => ({ status: 200, data: { data: [] } }))
  const { dispatch, settled } = start({ listings: { query } } as unknown as MarketplaceClient)
  dispatch(fetchListings('one', { filters: { meta_currentYear: '2024', meta_currentWeek: '7' }, isNewSearch: true }))
  await settled()
  const { trendingListings } = queryParamsByResources(Date.now())
  expect(query.mock.lastCall?.[0]).toMatchObject({ meta_currentWeek: trendingListings.meta_currentWeek })
})
