import type { Data } from '../../domain/records/records.ts'
import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { byId, idle, reducer, type Operation, type StoredError } from '../reducer.ts'

export const fetchShows = action('SHOWS_REQUESTED', (listId: string, filters: Data, payload: PageRequest = {}) => ({
  listId,
  filters,
  payload,
}))
export const showsLoaded = action('SHOWS_SUCCESS', (listId: string, page: Page & { readonly livesToView: Ids }) => ({
  ...page,
  listId,
}))
export const showsFailed = action('SHOWS_ERROR', (listId: string, error: StoredError) => ({ listId, error }))

export interface ShowsOfKind extends Operation, Paging {
  readonly livesToView: Ids
}
export const noShows: ShowsOfKind = { ...idle, livesToView: [] }

/** Each strip shows only the beginning of its shows: all of them are a list of their own. */
export const allShows = byId(
  'listId',
  reducer(noShows, ({ operation }) => [
    operation({ request: fetchShows, success: showsLoaded, failure: showsFailed, pages: ['livesToView'] }),
  ]),
)
