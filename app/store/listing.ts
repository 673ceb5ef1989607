import type { Money } from '../domain/money.ts'
import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import type { ImagesData } from './editListing.ts'
import { failure, reducer, type Result, type StoredError } from './reducer.ts'

/** What the editor saves; beside the listing's own fields, what is done apart from them. */
export interface ListingValues {
  readonly title?: string
  readonly description?: string
  readonly geolocation?: unknown
  readonly price?: Money
  readonly publicData?: Data
  readonly privateData?: Data
  readonly stockUpdate?: { readonly oldTotal: number | null; readonly newTotal: number }
  /** Position of the photo to put first; -1 for none. */
  readonly primaryImageIndex?: number
}

const asked = (id: string, isOwn: boolean, alreadyFetched: boolean) => ({ payload: { id, isOwn, alreadyFetched } })
export const listingRequested = action('LISTING_REQUESTED', asked)
/** Brings a listing that is on screen up to date, without a loading state. */
export const refreshRequested = action('REFRESH_LISTING_REQUESTED', asked)
export const fetchListing = (id: string, isOwn = false, refresh = false, alreadyFetched = false) =>
  (refresh ? refreshRequested : listingRequested)(id, isOwn, alreadyFetched)
export const listingLoaded = action('LISTING_SUCCESS', (id: string) => ({ id }))
export const listingFailed = action('LISTING_ERROR', (error: StoredError, id: string) => ({ error, id }))
export const countViewPage = action('VIEW_COUNT_REQUESTED', (listingId: string) => ({ payload: { listingId } }))

export const initiateMutateListing = action('MUTATE_LISTING_INITIATED')
export const createListing = action(
  'CREATE_LISTING_REQUESTED',
  (
    values: ListingValues,
    paymentInformationValues: Data = {},
    imagesData?: ImagesData,
    draftListingId?: string,
    hasToDuplicate = false,
  ) => ({ payload: { values, paymentInformationValues, imagesData, draftListingId, hasToDuplicate } }),
)
export const createDraftListing = action(
  'CREATE_DRAFT_LISTING_REQUESTED',
  (values: ListingValues, imagesData?: ImagesData, hasToDuplicate = false) => ({
    payload: { values, imagesData, hasToDuplicate },
  }),
)
export const listingCreated = action('CREATE_LISTING_SUCCESS')
export const listingCreationFailed = failure('CREATE_LISTING_ERROR')
/** The payout account came first; the listing itself is not written yet. */
export const payoutAccountCreated = action(
  'CREATE_LISTING_WITH_STRIPE_ACCOUNT_SUCCESS',
  (stripeAccountLink: string) => ({ stripeAccountLink }),
)

export const updateListing = action(
  'UPDATE_LISTING_REQUESTED',
  (listingId: string, values: ListingValues, imagesData?: ImagesData, hasToDuplicate = false) => ({
    payload: { listingId, values, imagesData, hasToDuplicate },
  }),
)
export const closeDraftListing = action('CLOSE_DRAFT_LISTING_REQUESTED', (listingId: string) => ({
  payload: { listingId },
}))
export const closeListing = action('CLOSE_LISTING_REQUESTED', (listingId: string, cannotGoBack = false) => ({
  payload: { listingId, cannotGoBack },
}))
export const openListing = action('OPEN_LISTING_REQUESTED', (listingId: string, cannotGoBack = false) => ({
  payload: { listingId, cannotGoBack },
}))
export const listingUpdated = action('UPDATE_LISTING_SUCCESS')
export const listingUpdateFailed = failure('UPDATE_LISTING_ERROR')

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
  readonly isLoadingOnMutateListing: boolean
  readonly errorOnMutateListing: StoredError | null
  readonly resultOnMutateListing: Result
  /** Where a seller whose payout account came with the first listing confirms it. */
  readonly stripeAccountLink: string | null
}

const noMutation = { isLoadingOnMutateListing: false, errorOnMutateListing: null, resultOnMutateListing: null }
const initial: ListingState = {
  ...noMutation,
  reads: {},
  refreshing: {},
  stripeAccountLink: null,
}

const readOf = ({ reads }: ListingState, id: string, read: ListingRead) => ({ reads: { ...reads, [id]: read } })

export const listingScreen = reducer(initial, ({ on, operation }) => [
  on(listingRequested, (now, { payload }) => readOf(now, payload.id, { isLoading: true, error: null })),
  on(listingLoaded, (now, { id }) => readOf(now, id, { isLoading: false, error: null })),
  on(listingFailed, (now, { id, error }) => readOf(now, id, { isLoading: false, error })),
  on(refreshRequested, ({ refreshing }, { payload }) => ({ refreshing: { ...refreshing, [payload.id]: true } })),
  on([listingLoaded, listingFailed], ({ refreshing }, { id }) => ({ refreshing: { ...refreshing, [id]: false } })),

  operation({
    request: [createListing, updateListing],
    success: [listingCreated, listingUpdated],
    failure: [listingCreationFailed, listingUpdateFailed],
    names: ['isLoadingOnMutateListing', 'errorOnMutateListing', 'resultOnMutateListing'],
  }),
  on([listingCreated, listingUpdated], () => ({ stripeAccountLink: null })),
  on(payoutAccountCreated, (_, { stripeAccountLink }) => ({ stripeAccountLink, isLoadingOnMutateListing: false })),
  on(initiateMutateListing, () => noMutation),
])
