import { weakMapMemoize } from '@reduxjs/toolkit'
import { isCurrentlyLive, isPastLive } from '../../domain/live/isLive.ts'
import type { Listing } from '../../domain/records/records.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'

/** What cards and lists show of a live show. */
export type LiveShow = ReturnType<typeof readShow>

const readShow = ({ id, images, publicData, metadata, ...listing }: Listing, isLive: boolean, isPast: boolean) => ({
  id: id.uuid,
  image: images?.[0]?.url,
  title: listing.title ?? '',
  description: listing.description,
  authorId: listing.authorId,
  authorDisplayName: listing.authorUserName || listing.authorDisplayName,
  authorProfilePicture: listing.authorProfileImage,
  audience: publicData.audience,
  audienceMax: publicData.audienceMax,
  liveDate: publicData.liveDate,
  liveFeatured: metadata.liveFeatured,
  liveReplayUrls: metadata.liveReplayUrls ?? [],
  isLive,
  isPastAndNeverStarted: isPast && !isLive,
  isFinished: publicData.isFinished ?? false,
  isClosed: listing.state === 'closed',
})
const showOf = weakMapMemoize(readShow)

/** A show as it is at a time, unless it is gone; the same record as long as nothing of it changes. */
export const selectLiveShow = (id: string, { entities }: Pick<RootState, 'entities'>, now: number) => {
  const listing = entities.listings[id]
  if (!listing || listing.deleted) return undefined
  return showOf(listing, isCurrentlyLive(listing, now), isPastLive(listing, now))
}

/** A list still has something to offer of it: a show to watch or to wait for, or among replays its films. */
export const isOffered = (show: LiveShow, isReplay = false) =>
  isReplay ? show.liveReplayUrls.length > 0 : !show.isFinished && !show.isClosed && !show.isPastAndNeverStarted

const none: Ids = []

/** Shows as they are at a time, those on air first. */
export const selectLiveShows = (ids: Ids, state: Pick<RootState, 'entities'>, now: number): readonly LiveShow[] => {
  const shows = ids.flatMap(id => selectLiveShow(id, state, now) ?? [])
  return [...shows.filter(({ isLive }) => isLive), ...shows.filter(({ isLive }) => !isLive)]
}

/** Those of a named list. */
export const livesSessionsSelector =
  (resourceName: string, excludedIds: Ids = none) =>
  (state: RootState, now: number): readonly LiveShow[] => {
    const ids = state.listingsScreen.listingsByResource[resourceName] ?? none
    return selectLiveShows(
      ids.filter(id => !excludedIds.includes(id)),
      state,
      now,
    )
  }
