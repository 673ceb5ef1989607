import type { PlantEdit } from '../../domain/live/nextRecord.ts'
import type { LiveListingValues } from '../../domain/live/plantValues.ts'
import type { ImagesData } from '../../domain/photoSet.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { action, type ActionOf } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { byId, idle, type Operation, reducer, type StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import type { FormRoute } from '../submissions.ts'

/** One save of a plant of a show. */
export interface LiveListingWrite extends Omit<ListingWrite, 'values' | 'knownValues' | 'stockUpdate'> {
  readonly values: LiveListingValues
  /** What an edit has found. */
  readonly knownValues?: LiveListingValues
  /** What the show is told of an edit. */
  readonly edit?: PlantEdit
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
export const closeLiveListing = action('CLOSE_LIVE_LISTING_REQUESTED', (liveId: string, listingId: string) => ({
  liveId,
  listingId,
}))
export const liveListingClosed = action('CLOSE_LIVE_LISTING_SUCCESS', (liveId: string, listingId: string) => ({
  liveId,
  listingId,
}))
export const closeLiveListingFailed = action(
  'CLOSE_LIVE_LISTING_ERROR',
  (error: StoredError, request: ActionOf<typeof closeLiveListing>) => ({ liveId: request.liveId, error, request }),
)
/** Sends the photo of a plant that is for sale already. */
export const addPlantPhoto = action(
  'ADD_LIVE_PHOTO_REQUESTED',
  (liveId: string, listingId: string, payload: Required<Pick<ListingWrite, 'formId' | 'imagesData'>>) => ({
    liveId,
    listingId,
    payload,
  }),
)
export const plantPhotoAdded = action('ADD_LIVE_PHOTO_SUCCESS', (liveId: string, listingId: string) => ({
  liveId,
  listingId,
}))
export const plantPhotoFailed = action(
  'ADD_LIVE_PHOTO_ERROR',
  (error: StoredError, request: ActionOf<typeof addPlantPhoto>) => ({ liveId: request.liveId, error, request }),
)

type Publish = ActionOf<typeof publishLiveListing>
type Update = ActionOf<typeof updateLiveListing>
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
/** The show's channel was told what is new about this plant. */
export const resetPublishLiveListing = action('PUBLISH_LIVE_LISTING_RESET', (liveId: string, listingId: string) => ({
  liveId,
  listingId,
}))

/** They are on sale, and nobody in the show has heard of them. */
export const untoldPlantsFound = action('LIVE_UNTOLD_LISTINGS_FOUND', (liveId: string, untold: Ids) => ({
  liveId,
  untold,
}))
/** The show reads something else of this plant than its listing says. */
export const untoldEditFound = action(
  'LIVE_UNTOLD_EDIT_FOUND',
  (liveId: string, listingId: string, edit: PlantEdit) => ({ liveId, listingId, edit }),
)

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
  /** Their photos as this device has them, by the ids of the plants: they are there before those of the platform. */
  readonly sentPhotos: Readonly<Record<string, ImagesData | undefined>>
  /** The plants whose photos are on their way. */
  readonly sending: Ids
  /** The host has taken these out of the show, or is about to. */
  readonly closed: Ids
  /** What was saved of plants since the show was told of them, by their ids: an edit, or no more than a photo. */
  readonly changes: Readonly<Record<string, PlantEdit>>
}

const without = (plants: readonly NewPlant[], gone: string) => plants.filter(({ listingId }) => listingId !== gone)

/** Who has not heard of a plant yet hears of it as it is by then. */
const withChange = (
  { newPlants, changes }: LiveListingsState,
  changed: string,
  edit?: PlantEdit,
): Partial<LiveListingsState> =>
  newPlants.some(({ listingId }) => listingId === changed)
    ? {}
    : { changes: { ...changes, [changed]: { ...changes[changed], ...edit } } }

const initial: LiveListingsState = {
  ...idle,
  listingsToView: [],
  newPlants: [],
  sentPhotos: {},
  sending: [],
  closed: [],
  changes: {},
}

const listings = reducer(initial, ({ on, operation }) => [
  operation({
    request: getLiveListings,
    success: liveListingsLoaded,
    failure: liveListingsFailed,
    take: ['listingsToView'],
  }),
  on(liveListingPublished, ({ listingsToView, newPlants, closed }, { request, listingId }) => ({
    listingsToView: [...new Set([listingId, ...listingsToView])],
    // Another try of its form brings back what was taken out meanwhile.
    closed: closed.filter(id => id !== listingId),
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
  on(untoldEditFound, (state, { listingId, edit }) => withChange(state, listingId, edit)),
  on(addPlantPhoto, ({ sentPhotos, sending }, { listingId, payload }) => ({
    sentPhotos: { ...sentPhotos, [listingId]: payload.imagesData },
    sending: [...sending, listingId],
  })),
  on(plantPhotoFailed, ({ sentPhotos, sending }, { request }) => ({
    sentPhotos: { ...sentPhotos, [request.listingId]: undefined },
    sending: sending.filter(id => id !== request.listingId),
  })),
  on(closeLiveListing, ({ closed }, { listingId }) => ({ closed: [...closed, listingId] })),
  on(closeLiveListingFailed, ({ closed }, { request }) => ({
    closed: closed.filter(id => id !== request.listingId),
  })),
  on(liveListingClosed, ({ listingsToView, newPlants }, { listingId }) => ({
    listingsToView: listingsToView.filter(id => id !== listingId),
    newPlants: without(newPlants, listingId),
  })),
  on(plantPhotoAdded, (state, { listingId }) => ({
    ...withChange(state, listingId),
    sending: state.sending.filter(id => id !== listingId),
  })),
  on(resetPublishLiveListing, ({ newPlants, changes }, { listingId }) => {
    const { [listingId]: _told, ...others } = changes
    return { newPlants: without(newPlants, listingId), changes: others }
  }),
  on(liveListingUpdated, (state, { request, listingId }) => withChange(state, listingId, request.payload.edit)),
])

/** By the id of the show. */
export const liveListings = byId('liveId', listings)

/** Whether the photo of any plant is on its way, which follows after its form. */
export const selectIsSendingPlantPhoto = ({ liveScreen }: RootState) =>
  Object.values(liveScreen.listings).some(show => show && show.sending.length > 0)
