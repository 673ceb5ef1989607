import { type LiteClient, liteClient } from 'algoliasearch/lite'
import { getSuggestions, type Suggestion } from '../../domain/discovery/suggestions.ts'
import { plainData } from '../../domain/plainData.ts'
import { settings } from '../../settings.ts'
import type { QueryConfig } from '../query.ts'
import { type Found, hitsOf, type SearchHit } from './searchHits.ts'

/** The plants on sale, the best match first or the newest, and people. */
export type Index = 'prod_fernquill' | 'prod_fernquill_createdAt_desc' | 'prod_fernquill_users'

interface Question {
  readonly query: string
  readonly hitsPerPage?: number
  /** `attribute:value`, joined by OR. */
  readonly filters?: string
}

let client: LiteClient | undefined

function getClient() {
  const { searchAppId, searchKey, searchHost } = settings
  const [protocol = 'http', url = ''] = searchHost?.split('://') ?? []
  const hosts = [{ url, protocol: protocol as 'http', accept: 'readWrite' as const }]
  // A host of one's own has no others that could step in when it is busy.
  const own = { hosts, timeouts: { connect: 60_000, read: 60_000, write: 60_000 } }
  return (client ??= liteClient(searchAppId, searchKey, searchHost ? own : {}))
}

/** Asks the search service, which answers while somebody types. */
export async function searchIndex(indexName: Index, question: Question) {
  const { results } = await getClient().search<SearchHit>({ requests: [{ indexName, ...question }] })
  return { status: 200, data: plainData(results[0]) }
}

/** The service's client remembers every answer for as long as the app runs: right for whoever types, not for news. */
export async function searchAnew(indexName: Index, question: Question) {
  await getClient().clearCache()
  return searchIndex(indexName, question)
}

/** What a text could mean, as far as it is typed. */
export const querySuggestions = (query: string): QueryConfig<readonly Suggestion[]> => ({
  call: () => searchIndex('prod_fernquill', { query }),
  transform: (answer: Found) => getSuggestions(hitsOf(answer)),
  update: {},
})
