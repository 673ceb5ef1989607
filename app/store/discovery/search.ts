import type { Choices } from '../../domain/discovery/searchQuery.ts'
import type { Data } from '../../domain/records/records.ts'
import { action } from '../actions.ts'
import type { Ids, Page, Paging } from '../paging.ts'
import { idle, reducer, type Operation, type StoredError } from '../reducer.ts'

export interface Search {
  readonly filters?: Data
  readonly secondaryFilters?: Choices
  readonly sort?: string
  /** The first page of a search; any other request asks for the next page. */
  readonly isNewSearch?: boolean
  readonly isFetchingMore?: boolean
  /** What is remembered of a new search: its own record, as it was opened. */
  readonly searchToSaveInHistory?: { readonly data?: Data }
}

/** Each screen of results has an id for its searches, of which the newest counts. */
export const fetchListings = action('LISTINGS_REQUESTED', (searchId: string, payload: Search = {}) => ({
  searchId,
  payload,
}))
export const listingsLoaded = action(
  'LISTINGS_SUCCESS',
  (
    searchId: string,
    page: Page & { readonly listingsToView: Ids; readonly usersToView: Ids; readonly totalItems: number },
  ) => ({ ...page, searchId }),
)
export const listingsFailed = action('LISTINGS_ERROR', (searchId: string, error: StoredError) => ({ searchId, error }))

export const restoreSearchesHistory = action('RESTORE_SEARCHES_HISTORY_REQUESTED')
export const searchesHistoryChanged = action(
  'RESTORE_SEARCHES_HISTORY_SUCCESS',
  (searchesHistory: readonly Data[] | null) => ({ searchesHistory }),
)

/** What a search has found. */
export interface SearchResults extends Operation, Paging {
  readonly request?: Search
  readonly listingsToView: Ids
  /** Sellers of the listings found. */
  readonly usersToView: Ids
  readonly totalItems: number
}

export const noResults: SearchResults = { ...idle, listingsToView: [], usersToView: [], totalItems: 0 }

export const searchResults = reducer(noResults, ({ on, operation }) => [
  operation({
    request: fetchListings,
    success: listingsLoaded,
    failure: listingsFailed,
    pages: ['listingsToView', 'usersToView'],
    take: ['totalItems'],
  }),
  // Nothing of the search before stands under the title of the new one, should this fail.
  on(fetchListings, (_, { payload }) => (payload.isNewSearch ? { listingsToView: [], usersToView: [] } : {})),
])
