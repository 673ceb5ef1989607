import { action } from '../actions.ts'
import { reducer, type StoredError } from '../reducer.ts'

const asked = (id: string, isOwn: boolean, alreadyFetched: boolean) => ({ payload: { id, isOwn, alreadyFetched } })
export const listingRequested = action('LISTING_REQUESTED', asked)
/** Brings a listing that is on screen up to date, without a loading state. */
export const refreshRequested = action('REFRESH_LISTING_REQUESTED', asked)
export const fetchListing = (id: string, isOwn = false, refresh = false, alreadyFetched = false) =>
  (refresh ? refreshRequested : listingRequested)(id, isOwn, alreadyFetched)
export const listingLoaded = action('LISTING_SUCCESS', (id: string) => ({ id }))
export const listingFailed = action('LISTING_ERROR', (error: StoredError, id: string) => ({ error, id }))
export const countViewPage = action('VIEW_COUNT_REQUESTED', (listingId: string) => ({ payload: { listingId } }))

/** How far the last read of a listing has come. */
export interface ListingRead {
  readonly isLoading: boolean
  readonly error: StoredError | null
}
export interface ListingState {
  /** By the listing's id: pages lie on each other, and each goes by its own read. */
  readonly reads: Readonly<Record<string, ListingRead>>
  /** Those that are being brought up to date, by the same ids. */
  readonly refreshing: Readonly<Record<string, boolean>>
}

const initial: ListingState = { reads: {}, refreshing: {} }

const readOf = ({ reads }: ListingState, id: string, read: ListingRead) => ({ reads: { ...reads, [id]: read } })

export const listingScreen = reducer(initial, ({ on }) => [
  on(listingRequested, (now, { payload }) => readOf(now, payload.id, { isLoading: true, error: null })),
  on(listingLoaded, (now, { id }) => readOf(now, id, { isLoading: false, error: null })),
  on(listingFailed, (now, { id, error }) => readOf(now, id, { isLoading: false, error })),
  on(refreshRequested, ({ refreshing }, { payload }) => ({ refreshing: { ...refreshing, [payload.id]: true } })),
  on([listingLoaded, listingFailed], ({ refreshing }, { id }) => ({ refreshing: { ...refreshing, [id]: false } })),
])
