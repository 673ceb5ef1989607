import type { LiveListingValues } from '../../domain/live/plantValues.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { action, type ActionOf } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { byId, idle, type Operation, reducer, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

/** One save of a plant of a show. */
export interface LiveListingWrite extends Omit<ListingWrite, 'values' | 'knownValues' | 'stockUpdate'> {
  readonly values: LiveListingValues
  /** What an edit has found. */
  readonly knownValues?: LiveListingValues
}

// A host's plants, which only their show sells. Each request has an outcome of its own, told to its form.

/** `isPinned` brings it on screen at once. */
export const publishLiveListing = action(
  'PUBLISH_LIVE_LISTING_REQUESTED',
  (liveId: string, payload: LiveListingWrite & { readonly isPinned?: boolean }, form?: FormRoute) => ({
    liveId,
    payload,
    form,
  }),
)
export const updateLiveListing = action(
  'UPDATE_LIVE_LISTING_REQUESTED',
  (liveId: string, listingId: string, payload: LiveListingWrite, form?: FormRoute) => ({
    liveId,
    listingId,
    payload,
    form,
  }),
)
/** Takes it out of the show. */
export const closeLiveListing = action(
  'CLOSE_LIVE_LISTING_REQUESTED',
  (liveId: string, listingId: string, form?: FormRoute) => ({ liveId, listingId, form }),
)
type Publish = ActionOf<typeof publishLiveListing>
type Update = ActionOf<typeof updateLiveListing | typeof closeLiveListing>
const done = <Request extends Publish | Update>(request: Request, listingId: string) => ({
  liveId: request.liveId,
  request,
  listingId,
})
const failed = (error: StoredError, request: Publish | Update) => ({ liveId: request.liveId, error, request })
export const liveListingPublished = action('PUBLISH_LIVE_LISTING_SUCCESS', done<Publish>)
export const liveListingPublishFailed = action('PUBLISH_LIVE_LISTING_ERROR', failed)
export const liveListingUpdated = action('UPDATE_LIVE_LISTING_SUCCESS', done<Update>)
export const liveListingUpdateFailed = action('UPDATE_LIVE_LISTING_ERROR', failed)
/** The show's channel was told of this new plant. */
export const resetPublishLiveListing = action('PUBLISH_LIVE_LISTING_RESET', (liveId: string, listingId: string) => ({
  liveId,
  listingId,
}))

/** They are on sale, and nobody in the show has heard of them. */
export const untoldPlantsFound = action('LIVE_UNTOLD_LISTINGS_FOUND', (liveId: string, untold: Ids) => ({
  liveId,
  untold,
}))

export const getLiveListings = action('GET_LIVE_LISTING_REQUESTED', (liveId: string) => ({ liveId }))
export const liveListingsLoaded = action('GET_LIVE_LISTING_SUCCESS', (liveId: string, listingsToView: Ids) => ({
  liveId,
  listingsToView,
}))
export const liveListingsFailed = action('GET_LIVE_LISTING_ERROR', (liveId: string, error: StoredError) => ({
  liveId,
  error,
}))

/** A plant that is published, and still to be announced on the show's channel. */
export interface NewPlant {
  readonly listingId: string
  readonly isPinned: boolean
}
export interface LiveListingsState extends Operation {
  readonly listingsToView: Ids
  /** In the order in which they were published. */
  readonly newPlants: readonly NewPlant[]
}

const without = (plants: readonly NewPlant[], gone: string) => plants.filter(({ listingId }) => listingId !== gone)

const initial: LiveListingsState = { ...idle, listingsToView: [], newPlants: [] }

const listings = reducer(initial, ({ on, operation }) => [
  operation({
    request: getLiveListings,
    success: liveListingsLoaded,
    failure: liveListingsFailed,
    take: ['listingsToView'],
  }),
  on(liveListingPublished, ({ listingsToView, newPlants }, { request, listingId }) => ({
    listingsToView: [...new Set([listingId, ...listingsToView])],
    newPlants: [...without(newPlants, listingId), { listingId, isPinned: request.payload.isPinned ?? false }],
  })),
  on(untoldPlantsFound, ({ newPlants }, { untold }) => ({
    newPlants: [
      ...newPlants,
      ...untold
        .filter(id => !newPlants.some(({ listingId }) => listingId === id))
        .map(listingId => ({ listingId, isPinned: false })),
    ],
  })),
  on(resetPublishLiveListing, ({ newPlants }, { listingId }) => ({ newPlants: without(newPlants, listingId) })),
  on(liveListingUpdated, ({ listingsToView, newPlants }, { request, listingId }) =>
    closeLiveListing.match(request)
      ? { listingsToView: listingsToView.filter(id => id !== listingId), newPlants: without(newPlants, listingId) }
      : {},
  ),
])

/** By the id of the show. */
export const liveListings = byId('liveId', listings)
