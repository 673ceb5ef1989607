import type { LiveGuest, LiveListingEvent } from '../../domain/live/events.ts'
import { type LiveRoomData, readRoomData } from '../../domain/live/room.ts'
import { plainData } from '../../domain/plainData.ts'
import { readSoldListings, type SoldListing } from '../../domain/live/soldListings.ts'
import { REQUEST_TIMEOUT, within } from '../../domain/within.ts'
import { settings } from '../../settings.ts'
import { freshJson } from '../freshJson.ts'
import { type Answer, plainCall, type QueryConfig } from '../query.ts'

// The live service keeps what somebody who comes later to a show is to find. It knows no sessions.

async function send(operation: string, body: object): Promise<Answer> {
  const response = await fetch(`${settings.liveServiceBaseUrl}/api/live/${operation}`, {
    method: 'POST',
    headers: freshJson,
    credentials: 'omit',
    body: JSON.stringify(body),
  })
  const { ok, status } = response
  return { status, data: ok ? plainData(await response.json()) : undefined }
}
const ask = (operation: string, body: object) => within(REQUEST_TIMEOUT, send(operation, body))
const tell = (operation: string, body: object) => plainCall(() => ask(operation, body))

export const saveListing = (listing: LiveListingEvent) => tell('save-listing', { listing })
/** Without a guest, nobody is on video with the host any more. */
export const addGuest = (liveId: string, data: LiveGuest | Record<string, never> = {}) =>
  tell('add-guest', { liveId, data })
export const blockUser = (userId: string, liveId: string) => tell('block-user', { userId, liveId })
/** Lets them speak again if they were muted: look before. */
export const muteUser = (userId: string, liveId: string) => tell('mute-user', { userId, liveId })
export const saveNote = (liveId: string, note: string) => tell('save-note', { liveId, note })
/** A host is in the room; `startAt` is when the show went on air. */
export const saveLive = (liveId: string, startAt?: number) => tell('save-live', { liveId, startAt })
/** Somebody has come for the show's messages. */
export const messages = (liveId: string) => tell('messages', { liveId })

interface FoundRoom {
  readonly data: LiveRoomData
  /** What this person has bought there. */
  readonly soldListings: readonly SoldListing[]
}
export const getLiveData = (liveId: string, userId?: string): QueryConfig<FoundRoom> => ({
  call: () => ask('get-live-data', { liveId, userId }),
  transform: (answer: unknown) => ({ data: readRoomData(answer), soldListings: readSoldListings(answer) }),
  update: {},
})

interface Sale {
  readonly liveId: string
  readonly listingId: string
  /** The buyer. */
  readonly userId: string
  /** Dollars. */
  readonly shippingCost: number
  readonly buyerDisplayName?: string
  readonly buyerAvatarUrl?: string
}
/** Tells of a paid order; told twice, it counts once. The answer is all that the buyer has bought there. */
export const sellListingQuery = (sale: Sale): QueryConfig<readonly SoldListing[]> => ({
  call: () => ask('sell-listing', sale),
  transform: readSoldListings,
  update: {},
})
