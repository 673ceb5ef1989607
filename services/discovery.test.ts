// @vitest-environment node
import { beforeAll, expect, test } from 'vitest'
import { type ResourceName, getAllFetchData, queryParamsByResources } from '../app/domain/discovery/listingResources.ts'
import { transit } from './codec.ts'
import { type TestClient, type TestDocument, createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
const { control } = server
let client: TestClient
let nameOf: (one: { id: { uuid: string } }) => string

beforeAll(async () => {
  client = createClient(server.url).client
  const { listings } = (await control('GET', 'names')) as { listings: Record<string, string> }
  nameOf = ({ id }) => Object.keys(listings).find(name => listings[name] === id.uuid)!
})

const named = async (query: object) => (await client.listings.query(query)).data.data.map(nameOf)

test.each<[ResourceName, number]>([
  ['trendingListings', 20],
  ['resourceListings', 12],
  ['auctionListings', 4],
])('the list "%s" fills a row of plants, and no show is among them', async (name, least) => {
  const found = await named(queryParamsByResources(Date.now())[name])
  expect(found.length).toBeGreaterThanOrEqual(least)
  expect(found.filter(one => one.startsWith('show-'))).toEqual([])
})

test('a show goes on until its host ends it; the others wait or can be seen again', async () => {
  const lives = async (name: keyof ReturnType<typeof getAllFetchData>) => {
    const { now } = (await control('GET', 'clock')) as { now: string }
    const { sort, query } = getAllFetchData(Date.parse(now))[name]
    return named({ sort, ...query })
  }
  expect(await lives('trendingLives')).toEqual(['show-on-air'])
  expect(await lives('heroLives')).toEqual(['show-on-air', 'show-coming', 'show-soon'])
  expect(await lives('upNextLives')).toEqual(['show-on-air', 'show-soon', 'show-coming'])
  expect(await lives('replaysLives')).toEqual(['show-replay'])

  await control('POST', 'clock', { advance: 3_600_000 })
  expect(await lives('trendingLives')).toEqual(['show-on-air'])
  await control('POST', 'put', { kind: 'listing', id: 'show-on-air', values: { publicData: { liveAt: '-3m' } } })
  expect(await lives('trendingLives')).toEqual([])
})

test('invoices are in no list but that of their maker, who gets them as cards need them', async () => {
  const { signIn, cookie } = createClient(server.url)
  await signIn('rowan')
  const answer = async (session: string) => {
    const headers = { 'X-Session-Cookie': session }
    const response = await fetch(`${server.url}/api/my-private-listings?page=1&per_page=100`, { headers })
    return response.ok ? (transit.read(await response.text()) as { data: TestDocument }).data : response.status
  }
  expect(await answer('')).toBe(401)
  const { data, included } = (await answer(cookie())) as TestDocument
  expect(data.map(nameOf)).toEqual(['invoice-ann', 'invoice-bob'])
  expect(new Set(included.map(({ type }) => type))).toEqual(new Set(['user', 'image', 'stock']))
})
