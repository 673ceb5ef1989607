import type { Ids } from './paging.ts'
import { idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

export interface ListingState extends Operation {
  readonly isLoadingOnRefresh: boolean
  readonly isLoadingOnMutateListing: boolean
  readonly errorOnMutateListing: StoredError | null
  readonly resultOnMutateListing: Result
  readonly reviewsIdsOfProvider: Ids
  /** Where a seller whose payout account came with the first listing confirms it. */
  readonly stripeAccountLink: string | null
}

const initial: ListingState = {
  ...idle,
  isLoadingOnRefresh: false,
  isLoadingOnMutateListing: false,
  errorOnMutateListing: null,
  resultOnMutateListing: null,
  reviewsIdsOfProvider: [],
  stripeAccountLink: null,
}

export const listingScreen = reducer(initial, () => [])
