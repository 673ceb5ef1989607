import type { LiveGuest, LiveListingEvent } from '../../domain/live/events.ts'
import type { LiveRoomData } from '../../domain/live/room.ts'
import type { SoldListing } from '../../domain/live/soldListings.ts'
import { action } from '../actions.ts'
import { byId, reducer } from '../reducer.ts'

/** Reads what the live service has kept of a show. */
export const retrieveLiveData = action('RETRIEVE_LIVE_DATA_REQUEST', (liveId: string, isHost = false) => ({
  liveId,
  payload: { liveId, isHost },
}))
export const liveDataLoaded = action('RETRIEVE_LIVE_DATA_SUCCESS', (liveId: string, read: ReadRoom) => ({
  liveId,
  read,
}))
export const liveDataFailed = action('RETRIEVE_LIVE_DATA_ERROR', (liveId: string) => ({ liveId }))
/** The show's own listing could not be read. */
export const liveUnread = action('LIVE_SESSION_UNREAD', (liveId: string) => ({ liveId }))
/** The show was deleted, or never was one. */
export const liveGone = action('LIVE_SESSION_GONE', (liveId: string) => ({ liveId }))
/** The room has closed. */
export const resetLiveData = action('RESET_LIVE_DATA', (liveId: string) => ({ liveId }))
/** Reads the show's own listing again. */
export const refreshLive = action('REFRESH_LIVE', (liveId: string) => ({ liveId }))

// What latecomers are to find, kept by the live service.
export const saveLiveListing = action(
  'SAVE_LIVE_LISTING_REQUESTED',
  (listing: LiveListingEvent & { readonly createdAt: number }) => ({
    payload: { listing },
  }),
)
/** Nobody clears the guest. */
export const saveGuestData = action('SAVE_GUEST_DATA_REQUEST', (liveId: string, data?: LiveGuest) => ({
  payload: { liveId, data },
}))
export const blockLiveUser = action('BLOCK_LIVE_USER_REQUESTED', (payload: { liveId: string; userId: string }) => ({
  payload,
}))
/** Or lets them speak again. */
export const muteLiveUser = action(
  'MUTE_LIVE_USER_REQUESTED',
  (payload: { liveId: string; userId: string; isMuted: boolean }) => ({ payload }),
)
export const saveLiveNote = action('SAVE_NOTE_REQUESTED', (liveId: string, note: string) => ({
  payload: { liveId, note },
}))

export interface ReadRoom {
  readonly data: LiveRoomData
  readonly soldListings: readonly SoldListing[]
  /** When it was asked for: what was heard since is newer. */
  readonly askedAt: number
}
export interface RoomState extends Partial<ReadRoom> {
  readonly isLoadingInitialData: boolean
  /** The last reading of these data, or of the show's listing, has failed. */
  readonly hasFailed?: boolean
  readonly isUnread?: boolean
  readonly isGone?: boolean
}
const unread: RoomState = { isLoadingInitialData: false }

const room = reducer(unread, ({ on, reset }) => [
  // Another reading takes away nothing, and neither does one that fails.
  on(retrieveLiveData, () => ({ isLoadingInitialData: true })),
  on(liveDataLoaded, (_, { read }) => ({ ...read, isLoadingInitialData: false, hasFailed: false })),
  on(liveDataFailed, () => ({ isLoadingInitialData: false, hasFailed: true })),
  on(liveUnread, () => ({ isUnread: true })),
  on(liveGone, () => ({ isGone: true })),
  reset(resetLiveData, () => unread),
])

/** By the id of the show. */
export const rooms = byId('liveId', room)
