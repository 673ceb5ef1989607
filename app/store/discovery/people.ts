import type { FoundPerson } from '../../api/discovery/people.ts'
import { action } from '../actions.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'

/** People whose usernames begin like this; an empty text ends the search. */
export const findPeople = action('PEOPLE_SEARCH_REQUESTED', (text: string) => ({ payload: { text } }))
export const peopleFound = action('PEOPLE_SEARCH_SUCCESS', (people: readonly FoundPerson[]) => ({ people }))
export const peopleSearchFailed = failure('PEOPLE_SEARCH_ERROR')

export interface PeopleSearch extends Operation {
  readonly people: readonly FoundPerson[]
}
/** Those for an earlier text stay until the next ones are there, or do not come. */
export const peopleSearch = reducer<PeopleSearch>({ ...idle, people: [] }, ({ on, operation }) => [
  operation({ request: findPeople, success: peopleFound, failure: peopleSearchFailed, take: ['people'] }),
  on(peopleSearchFailed, () => ({ people: [] })),
])
