// @vitest-environment node
import { liteClient } from 'algoliasearch/lite'
import { beforeAll, expect, test } from 'vitest'
import type { SearchHit } from '../app/api/discovery/searchHits.ts'
import { testServer } from './testServer.ts'

type Hit = SearchHit & { readonly _highlightResult: unknown }

const server = testServer()
/**
 * Filled in beforeAll, so it can be read inside tests but not in the table of test.each, which is
 * built earlier.
 */
let names: { listings: Record<string, string> }
let search: (question: object) => Promise<{ hits: Hit[]; nbHits: number; nbPages: number }>

beforeAll(async () => {
  // The client wants the host without its scheme and takes the protocol separately.
  const host = { url: `${server.url.replace('http://', '')}/services/search`, protocol: 'http', accept: 'readWrite' }
  const client = liteClient('local', 'search_local', { hosts: [host as never] })
  search = async question => {
    const { results } = await client.search<Hit>({ requests: [{ indexName: 'prod_fernquill', ...question }] })
    // One request goes out, so the first result is the only one.
    return results[0] as never
  }
  names = await server.control('GET', 'names')
})

const pub = ({ attributes }: Hit) => attributes!.publicData!
const sellerOf = (hit: Hit) => hit.author!.profile!.metadata!.username
/**
 * How well genus, species and seller match the words typed. For "monstera obl" the genus holds one
 * word and the species the other, so both are "partial" and the seller is "none".
 */
const levels = (genus: string, species: string, username: string) => ({
  attributes: { publicData: { genus: { matchLevel: genus }, species: { matchLevel: species } } },
  author: { profile: { metadata: { username: { matchLevel: username } } } },
})

/** What the first hit says decides which suggestions somebody sees while typing. */
test.each([
  ['mons', levels('full', 'none', 'none'), (hit: Hit) => pub(hit).genus === 'monstera'],
  ['S', levels('full', 'none', 'none'), (hit: Hit) => String(pub(hit).genus).startsWith('s')],
  ['monstera obl', levels('partial', 'partial', 'none'), (hit: Hit) => pub(hit).species === 'Obliqua Peru'],
  ['pink pr', levels('none', 'full', 'none'), (hit: Hit) => pub(hit).species === 'Pink Princess'],
  ['row', levels('none', 'none', 'full'), (hit: Hit) => sellerOf(hit) === 'rowan'],
  ['', levels('none', 'none', 'none'), () => true],
])('"%s" finds its best match first', async (query, highlighted, fits) => {
  const { hits } = await search({ query })
  expect(hits.length).toBeGreaterThan(0)
  // Compared exactly, so a further highlighted field would fail as well as a wrong level.
  expect(hits[0]!._highlightResult).toEqual(highlighted)
  expect(fits(hits[0]!)).toBe(true)
})

test('what is published, sold or closed shows at the next question', async () => {
  const newest = { indexName: 'prod_fernquill_createdAt_desc', hitsPerPage: 2 }
  const filters = 'attributes.publicData.genus:hoyas OR attributes.publicData.genus:monstera'
  const id = names.listings.draft
  const before = await search({ ...newest, filters })
  expect(before.hits.map(hit => hit.id)).not.toContain(id)

  // The creation time of "-1m" makes this listing newer than the other hits, so it has to lead the
  // descending index.
  await server.control('POST', 'put', {
    kind: 'listing',
    id,
    values: { state: 'published', stock: 7, createdAt: '-1m' },
  })
  const after = await search({ ...newest, filters })
  // nbHits counts everything that fits the filters, beyond the two hits of a page, so it rises by
  // one even when the page was already full.
  expect(after.nbHits).toBe(before.nbHits + 1)
  expect(after.hits[0]).toMatchObject({ id, currentStock: { quantity: 7 }, author: { profileImage: /^http/ } })

  await server.control('POST', 'put', { kind: 'listing', id, values: { state: 'closed' } })
  // Closing the listing must bring back the same hits in the same order, including the one that it
  // had pushed off the page.
  expect((await search({ ...newest, filters })).hits.map(hit => hit.id)).toEqual(before.hits.map(hit => hit.id))
})
