// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { fetchSimilarListings, type Kind } from '../../store/discovery/foundListings.ts'
import { deleteToken } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import type { similarListingsWatcher } from './similarListings.ts'

const server = testServer()
const { control } = server
let watcher: typeof similarListingsWatcher

beforeAll(async () => {
  // The variable is set before the dynamic import because a static one would be evaluated ahead of
  // this hook. The import at the top names a type and is erased, so it doesn't load the module
  // early.
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./similarListings.ts')).similarListingsWatcher
})

/** The newest first; those of one letter are one kind. */
async function plant(kinds: Record<string, Kind & { type?: string }>) {
  await control('POST', 'reset', { seed: 'people' })
  // The place in the object makes the age: the first entry gets `-1h`, the second `-2h`. The order
  // in which a test writes its plants is therefore the order in which they are found.
  const puts = Object.entries(kinds).map(([id, publicData], age) => {
    return { kind: 'listing', id, values: { createdAt: `-${age + 1}h`, publicData } }
  })
  await control('POST', 'put', puts)
  const { listings } = (await control('GET', 'names')) as { listings: Record<string, string> }
  // Turned round from name to id into id to name, so that expectations can be written in names.
  const names = Object.fromEntries(Object.entries(listings).map(([name, id]) => [id, name]))

  const client = createClient(server.url).client as unknown as MarketplaceClient
  const { dispatch, getState } = createAppStore([watcher], { client, tokenStore: {} as TokenStore }, () => {})
  // Another kind than the planted one may be handed in, which makes two requests of the same page
  // tell apart by what they find.
  const ask = (name: string, kind = kinds[name]) =>
    dispatch(fetchSimilarListings({ listingId: listings[name]!, ...kind }))
  const similar = (name: string) => getState().listingsScreen.similarListings[listings[name]!]?.map(id => names[id])
  const error = (name: string) => getState().listingsScreen.errorSimilarListings[listings[name]!]
  const queries = async () => ((await control('GET', 'requests?path=*listings/query')) as unknown[]).length
  return { dispatch, ask, similar, error, queries }
}

const mint = { genus: 'monstera', species: 'Mint' }
const albo = { genus: 'monstera', species: 'Albo' }
const hoya = { genus: 'hoyas', species: 'Kerrii' }
/**
 * Both parents have to match, and as the second is fixed here, the first decides. The capital
 * letter matters too: `levelsOf` lowers the genus before it compares.
 */
const hybrid = (parentSpeciesA: string, species: string) => {
  return { genus: 'Anthurium', species, parentSpeciesA, parentSpeciesB: 'regale' }
}

// Beside `here`, the species finds mint, the genus adds albo, and the search without a filter adds
// hoya: three queries, as three plants are not more than six. In the second case the species alone
// finds seven, a and c to h, which ends the search after one query and is cut to six. Without a
// genus there is just the unfiltered level, hence one query in the last case.
test.each([
  ['the same species, then the same genus, then any plant', { hoya, albo, here: mint, mint }, 'mint albo hoya', 3],
  [
    'no more than six, and no further search where there are plenty',
    { here: mint, a: mint, b: albo, c: mint, d: mint, e: mint, f: mint, g: mint, h: mint },
    'a c d e f g',
    1,
  ],
  [
    'of a hybrid the same two parents, whatever its name',
    { other: hybrid('luxurians', 'A'), here: hybrid('magnificum', 'A'), sister: hybrid('magnificum', 'B') },
    'sister other',
    3,
  ],
  ['no live show', { show: { type: 'live' }, here: {}, hoya }, 'hoya', 1],
])('beside a plant stand %s', async (_, kinds, names, number) => {
  const { ask, similar, queries } = await plant(kinds)
  ask('here')
  await vi.waitFor(() => expect(similar('here')).toEqual(names.split(' ')))
  expect(await queries()).toBe(number)
})

test('pages do not end what another waits for; of one page the newest request counts', async () => {
  const { ask, similar } = await plant({ mint, second: mint, hoya })
  // The first search is held up, so that it ends last.
  await control('POST', 'fail', { path: '*listings/query', match: 'Kerrii', delayMs: 200, times: 1 })
  // This asks for the page of mint with the kind of hoya, so its first query carries the "Kerrii"
  // that the delay matches. The next line replaces it as the newest request of that page.
  ask('mint', hoya)
  ask('mint')
  ask('hoya', mint)
  const found = () => [similar('mint'), similar('hoya')]
  const newest = [
    ['second', 'hoya'],
    ['mint', 'second'],
  ]
  await vi.waitFor(() => expect(found()).toEqual(newest))
  // 250 ms outlast the delay of 200, so a late answer would have had the time to overwrite the
  // newer one.
  await new Promise(resolve => setTimeout(resolve, 250))
  expect(found()).toEqual(newest)
})

test('a search that breaks off is an error; what was found before stays', async () => {
  const { dispatch, ask, similar, error } = await plant({ mint, albo })
  ask('mint')
  await vi.waitFor(() => expect(similar('mint')).toEqual(['albo']))
  // The query by species still passes and the one by genus fails, so the search breaks off
  // halfway.
  await control('POST', 'fail', { path: '*listings/query', status: 500, skip: 1 })
  ask('mint')
  // Asking again clears the old error at once, which is why the status awaited next must come from
  // this request.
  expect(error('mint')).toBe(null)
  await vi.waitFor(() => expect(error('mint')).toMatchObject({ status: 500 }))
  expect(similar('mint')).toEqual(['albo'])

  // A log-out drops the answer, but nobody goes on waiting for it.
  ask('mint')
  dispatch(deleteToken())
  await vi.waitFor(() => expect(error('mint')).toMatchObject({ status: 0 }))
  expect(similar('mint')).toEqual(['albo'])
})
