import type { Money } from '../domain/money.ts'
import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import type { ImagesData } from './editListing.ts'
import type { Ids } from './paging.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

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
export const refreshRequested = action('REFRESH_LISTING_REQUESTED', asked)
export const fetchListing = (id: string, isOwn = false, refresh = false, alreadyFetched = false) =>
  (refresh ? refreshRequested : listingRequested)(id, isOwn, alreadyFetched)
export const listingLoaded = action('LISTING_SUCCESS', (reviewsIdsOfProvider: Ids) => ({ reviewsIdsOfProvider }))
export const listingFailed = failure('LISTING_ERROR')
export const countViewPage = action('VIEW_COUNT_REQUESTED', (listingId: string) => ({ payload: { listingId } }))
export const removeListingMetadata = action('REMOVE_LISTING_METADATA_REQUESTED', (listingId: string) => ({
  payload: { listingId },
}))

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

export interface ListingState extends Operation {
  readonly isLoadingOnRefresh: boolean
  readonly isLoadingOnMutateListing: boolean
  readonly errorOnMutateListing: StoredError | null
  readonly resultOnMutateListing: Result
  readonly reviewsIdsOfProvider: Ids
  /** Where a seller whose payout account came with the first listing confirms it. */
  readonly stripeAccountLink: string | null
}

const noMutation = { isLoadingOnMutateListing: false, errorOnMutateListing: null, resultOnMutateListing: null }
const initial: ListingState = {
  ...idle,
  ...noMutation,
  isLoadingOnRefresh: false,
  reviewsIdsOfProvider: [],
  stripeAccountLink: null,
}

export const listingScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: listingRequested,
    success: listingLoaded,
    failure: listingFailed,
    take: ['reviewsIdsOfProvider'],
  }),
  on(refreshRequested, () => ({ isLoadingOnRefresh: true, error: null, result: null })),
  on([listingRequested, refreshRequested], () => ({ reviewsIdsOfProvider: [] })),
  on([listingLoaded, listingFailed], () => ({ isLoadingOnRefresh: false })),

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
