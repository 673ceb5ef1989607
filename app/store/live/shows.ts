import { weakMapMemoize } from '@reduxjs/toolkit'
import { isCurrentlyLive } from '../../domain/live/isLive.ts'
import type { Listing } from '../../domain/records/records.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'

/** What lists show of a live show. */
export type LiveShow = ReturnType<typeof readShow>

const readShow = ({ id, images, publicData, metadata, ...listing }: Listing, isLive: boolean) => ({
  id: id.uuid,
  image: images?.[0]?.url,
  title: listing.title,
  description: listing.description,
  authorId: listing.authorId,
  authorUserName: listing.authorUserName,
  authorDisplayName: listing.authorDisplayName,
  authorProfilePicture: listing.authorProfileImage,
  audience: publicData.audience,
  audienceMax: publicData.audienceMax,
  liveDate: publicData.liveDate,
  liveFeatured: metadata.liveFeatured,
  liveReplayUrls: metadata.liveReplayUrls ?? [],
  isLive,
})
const showOf = weakMapMemoize(readShow)

const none: Ids = []

/** The shows of a named list as they are at a time, those on air first. */
export const livesSessionsSelector =
  (resourceName: string, excludedIds: Ids = none) =>
  ({ entities, listingsScreen }: RootState, now: number): readonly LiveShow[] => {
    const ids = listingsScreen.listingsByResource[resourceName] ?? none
    const shows = ids
      .filter(id => !excludedIds.includes(id))
      .flatMap(id => entities.listings[id] ?? [])
      .map(listing => showOf(listing, isCurrentlyLive(listing, now)))
    return [...shows.filter(({ isLive }) => isLive), ...shows.filter(({ isLive }) => !isLive)]
  }
