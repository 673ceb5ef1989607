import type { Data } from '../domain/records.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

type ByResource<T> = Readonly<Record<string, T>>

export interface ListingsState extends Operation, Paging {
  readonly isLoadingNextPage: boolean
  /** Results of the last search, or the seller's invoices. */
  readonly listingsToView: Ids
  /** Sellers of the listings found. */
  readonly usersToView: Ids
  readonly totalItems: number
  /** Newest first; null when none was ever stored. */
  readonly searchesHistory: readonly Data[] | null
  readonly isLoadingSimilarListings: boolean
  readonly errorSimilarListings: StoredError | null
  readonly resultSimilarListings: Result
  readonly similarListings: Ids
  /** The strips of the home and live pages, by the name that their screen gave them. */
  readonly listingsByResource: ByResource<Ids>
  readonly listingsByResourceMeta: ByResource<Page>
  readonly loadingByResource: ByResource<boolean>
  readonly isLoadingResourceListings: boolean
  readonly errorResourceListings: StoredError | null
  readonly resultResourceListings: Result
}

const initial: ListingsState = {
  ...idle,
  isLoadingNextPage: false,
  listingsToView: [],
  usersToView: [],
  totalItems: 0,
  searchesHistory: null,
  isLoadingSimilarListings: false,
  errorSimilarListings: null,
  resultSimilarListings: null,
  similarListings: [],
  listingsByResource: {},
  listingsByResourceMeta: {},
  loadingByResource: {},
  isLoadingResourceListings: false,
  errorResourceListings: null,
  resultResourceListings: null,
}

export const listingsScreen = reducer(initial, () => [])
