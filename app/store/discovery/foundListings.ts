import type { ListingData } from '../../domain/records/listingData.ts'
import type { Data } from '../../domain/records/records.ts'
import { action } from '../actions.ts'
import { paged, type Ids, type Page } from '../paging.ts'
import { reducer, type Result, type StoredError } from '../reducer.ts'
import { deleteToken } from '../session.ts'
import {
  fetchListings,
  listingsFailed,
  listingsLoaded,
  searchesHistoryChanged,
  searchResults,
  type SearchResults,
} from './search.ts'

/** Drops what a search has found, and the listing records that no list names any more. */
export const clearUnusedListings = action('CLEAR_LISTINGS_REQUESTED', (closedSearchId?: string) => ({ closedSearchId }))

export type Kind = Pick<ListingData, 'genus' | 'species' | 'parentSpeciesA' | 'parentSpeciesB'>
export const fetchSimilarListings = action(
  'SIMILAR_LISTINGS_REQUESTED',
  (payload: { readonly listingId: string } & Kind) => ({ payload }),
)
export const similarListingsLoaded = action('SIMILAR_LISTINGS_SUCCESS', (listingId: string, similarListings: Ids) => ({
  listingId,
  similarListings,
}))
export const similarListingsFailed = action('SIMILAR_LISTINGS_ERROR', (listingId: string, error: StoredError) => ({
  listingId,
  error,
}))

export const fetchResourceListings = action(
  'RESOURCE_LISTINGS_REQUESTED',
  (resourceName: string, filter?: Data, sort?: string, limit?: number, isNewSearch = false) => ({
    payload: { resourceName, filter, sort, limit, isNewSearch },
  }),
)
export const resourceListingsLoaded = action(
  'RESOURCE_LISTINGS_SUCCESS',
  (resourceName: string, listings: Ids, page: Page) => ({ resourceName, listings, page }),
)
export const resourceListingsFailed = action('RESOURCE_LISTINGS_ERROR', (resourceName: string, error: StoredError) => ({
  resourceName,
  error,
}))
export const fetchLiveTrendings = action('LIVE_TRENDINGS_REQUESTED')
export const fetchAllRessources = action('LIVE_ALL_RESSOURCES_REQUESTED', (isNewSearch = false) => ({
  payload: { isNewSearch },
}))

type ByResource<T> = Readonly<Record<string, T>>

export interface ListingsState {
  /** What the searches that are open have found, by their id. */
  readonly searches: Readonly<Record<string, SearchResults>>
  /** Newest first; null when none was ever stored. */
  readonly searchesHistory: readonly Data[] | null
  /** By the listing to which they are similar. */
  readonly similarListings: Readonly<Record<string, Ids>>
  readonly errorSimilarListings: Readonly<Record<string, StoredError | null>>
  /** The strips of the home and live pages, by the name that their screen gave them. */
  readonly listingsByResource: ByResource<Ids>
  readonly listingsByResourceMeta: ByResource<Page>
  readonly loadingByResource: ByResource<boolean>
  readonly errorByResource: ByResource<StoredError | null>
  readonly isLoadingResourceListings: boolean
  readonly errorResourceListings: StoredError | null
  readonly resultResourceListings: Result
}

const initial: ListingsState = {
  searches: {},
  searchesHistory: null,
  similarListings: {},
  errorSimilarListings: {},
  listingsByResource: {},
  listingsByResourceMeta: {},
  loadingByResource: {},
  errorByResource: {},
  isLoadingResourceListings: false,
  errorResourceListings: null,
  resultResourceListings: null,
}

/** Strips load side by side; the common flag falls with the last of them. */
function loading(now: ListingsState, resourceName: string, isLoading: boolean, error: StoredError | null = null) {
  const loadingByResource = { ...now.loadingByResource, [resourceName]: isLoading }
  const errorByResource = { ...now.errorByResource, [resourceName]: error }
  const isLoadingResourceListings = Object.values(loadingByResource).includes(true)
  return { loadingByResource, errorByResource, isLoadingResourceListings }
}

export const listingsScreen = reducer(initial, ({ on, reset, operation }) => [
  on([fetchListings, listingsLoaded, listingsFailed], ({ searches }, action) => ({
    searches: { ...searches, [action.searchId]: searchResults(searches[action.searchId], action) },
  })),
  on(clearUnusedListings, ({ searches }, { closedSearchId }) => ({
    searches: Object.fromEntries(Object.entries(searches).filter(([id]) => id !== closedSearchId)),
  })),
  on(searchesHistoryChanged, (_, { searchesHistory }) => ({ searchesHistory })),

  on(fetchSimilarListings, ({ errorSimilarListings: errors }, { payload, isQuiet }) => ({
    errorSimilarListings: isQuiet ? errors : { ...errors, [payload.listingId]: null },
  })),
  on(similarListingsLoaded, (now, { listingId, similarListings }) => ({
    errorSimilarListings: { ...now.errorSimilarListings, [listingId]: null },
    similarListings: { ...now.similarListings, [listingId]: similarListings },
  })),
  on(similarListingsFailed, ({ errorSimilarListings }, { listingId, error }) => ({
    errorSimilarListings: { ...errorSimilarListings, [listingId]: error },
  })),

  operation({
    request: fetchResourceListings,
    success: resourceListingsLoaded,
    failure: resourceListingsFailed,
    names: ['isLoadingResourceListings', 'errorResourceListings', 'resultResourceListings'],
  }),
  on(fetchResourceListings, (now, { payload: { resourceName }, isQuiet }) =>
    loading(now, resourceName, true, isQuiet ? now.errorByResource[resourceName] : null),
  ),
  on(resourceListingsLoaded, (now, { resourceName }) => loading(now, resourceName, false)),
  on(resourceListingsFailed, (now, { resourceName, error }) => loading(now, resourceName, false, error)),
  on(resourceListingsLoaded, ({ listingsByResource, listingsByResourceMeta }, { resourceName, listings, page }) => ({
    listingsByResource: {
      ...listingsByResource,
      [resourceName]: paged(listingsByResource[resourceName] ?? [], listings, page.isNewSearch),
    },
    listingsByResourceMeta: { ...listingsByResourceMeta, [resourceName]: page },
  })),
  reset(deleteToken, ({ similarListings, errorSimilarListings, listingsByResource, listingsByResourceMeta }) => ({
    ...initial,
    similarListings,
    errorSimilarListings,
    listingsByResource,
    listingsByResourceMeta,
  })),
])
