import type { Data } from '../../app/domain/records/records.ts'
import { json } from '../http/answer.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import { type Call, route } from '../http/router.ts'
import { bestListings, newestListings } from './listings.ts'
import { users } from './users.ts'
import { wordsOf } from './words.ts'

/** Each is worked out anew for every question, so none is ever behind. */
const indexes = new Map<unknown, (typed: readonly string[], call: Call) => object[]>([
  ['prod_fernquill', bestListings],
  ['prod_fernquill_createdAt_desc', newestListings],
  ['prod_fernquill_users', users],
])

const valueAt = (record: unknown, path: string) =>
  path.split('.').reduce((at, name) => (at as Data | undefined)?.[name], record)

/** `a.b:x OR a.b:y` */
const filterBy = (filters: string) => {
  const choices = filters.split(' OR ').map(choice => {
    const [, path, value] = /^\s*([\w.]+):"?(.+?)"?\s*$/.exec(choice) ?? []
    if (!path || !value) throw invalid('filters: attribute:value, joined by OR.')
    return { path, value: value.toLowerCase() }
  })
  return (hit: object) => choices.some(({ path, value }) => String(valueAt(hit, path)).toLowerCase() === value)
}

const wholeOr = (value: unknown, fallback: number) =>
  Number.isInteger(value) && Number(value) >= 0 ? Number(value) : fallback

const answer = (call: Call, question: Data) => {
  const find = indexes.get(question.indexName)
  if (!find) throw new Refusal(404, 'index-not-found', `Index ${question.indexName} does not exist.`)
  const query = String(question.query ?? '')
  const filters = String(question.filters ?? '')
  const hitsPerPage = wholeOr(question.hitsPerPage, 20)
  const page = wholeOr(question.page, 0)

  const found = find(wordsOf(query), call)
  const hits = filters.trim() ? found.filter(filterBy(filters)) : found
  return {
    hits: hits.slice(page * hitsPerPage, (page + 1) * hitsPerPage),
    nbHits: hits.length,
    page,
    nbPages: hitsPerPage && Math.ceil(hits.length / hitsPerPage),
    hitsPerPage,
    query,
  }
}

export const searchRoutes = [
  route('POST', '/services/search/1/indexes/*/queries', call => {
    const { requests } = (call.body ?? {}) as { requests?: unknown }
    if (!Array.isArray(requests)) throw invalid('requests: a list of questions.')
    return json({ results: requests.map(question => answer(call, question as Data)) })
  }),
  route('POST', '/services/search/1/indexes/:indexName/query', call =>
    json(answer(call, { ...(call.body as Data | undefined), indexName: call.parts.indexName })),
  ),
]
