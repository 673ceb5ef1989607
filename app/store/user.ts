import type { Ids } from './paging.ts'
import { idle, reducer, type Operation, type StoredError } from './reducer.ts'

/** What a user's page shows beside the user's record. */
export interface UserPage {
  readonly listingsToView: Ids
  readonly numberOfItems: number
  readonly reviewsIdsOfProvider: Ids
  readonly reviewsIdsOfCustomer: Ids
  readonly hasNextPage: boolean
  /** Number of the next page of listings to ask for. */
  readonly listingsEndCursor: number
}
export interface UserState extends Operation {
  /** An e-mail or Facebook sign-up, or a password reset, runs. */
  readonly isFBLoading: boolean
  readonly isAppleLoading: boolean
  readonly fbError: StoredError | null
  readonly appleError: StoredError | null
  /** Pages being read, by user id, or by username where only that is known. */
  readonly isFetchingUser: Readonly<Record<string, boolean>>
  /** Users of whom a page of listings is being read, by id. */
  readonly isLoadingListings: Readonly<Record<string, boolean>>
  readonly pages: Readonly<Record<string, UserPage>>
  /** Who a shop link's username turned out to be. */
  readonly idsByUsername: Readonly<Record<string, string>>
}

const operations = {
  ...idle,
  isFBLoading: false,
  isAppleLoading: false,
  fbError: null,
  appleError: null,
  isFetchingUser: {},
  isLoadingListings: {},
}

export const user = reducer<UserState>({ ...operations, pages: {}, idsByUsername: {} }, () => [])
