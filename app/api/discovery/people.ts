import { list, needed, record, id, text } from '../../domain/shape.ts'
import type { QueryConfig } from '../query.ts'
import { searchIndex } from './search.ts'

/** Somebody as the search service knows them. */
export interface FoundPerson {
  readonly id: string
  readonly username: string
  readonly profileImage?: string
}

interface Hit extends Partial<Omit<FoundPerson, 'id'>>, Pick<FoundPerson, 'id'> {
  readonly _highlightResult?: { readonly username?: { readonly matchLevel?: string } }
}
const hitShape = record<Hit>({
  id: needed(id),
  username: text,
  profileImage: text,
  _highlightResult: record({ username: record({ matchLevel: text }) }),
})

/** Where not even the best hit has all that was typed in its username, the service has guessed. */
export function getPeople(hits: readonly Hit[]): readonly FoundPerson[] {
  if (hits[0]?._highlightResult?.username?.matchLevel !== 'full') return []
  const people = hits.flatMap(({ id, username, profileImage }) => (username ? [{ id, username, profileImage }] : []))
  return [...new Map(people.map(person => [person.id, person])).values()]
}

/** People by their usernames, as far as these are typed. */
export const findPeopleNamed = (query: string): QueryConfig<readonly FoundPerson[]> => ({
  call: () => searchIndex('prod_fernquill_users', { query }),
  transform: ({ hits }: { hits?: unknown }) => getPeople(list(hitShape)(hits) ?? []),
  update: {},
})
