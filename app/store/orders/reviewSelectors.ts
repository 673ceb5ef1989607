import { weakMapMemoize } from '@reduxjs/toolkit'
import type { MediaPlaces } from '../../domain/mediaAddress.ts'
import { formatReviewContent } from '../../domain/orders/reviewText.ts'
import type { Entities } from '../../domain/records/records.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'

const readable = weakMapMemoize((ids: Ids, reviews: Entities['reviews'], places: MediaPlaces) =>
  ids.filter(id => formatReviewContent(reviews[id]?.content, places)),
)
/** Those with something to read: a photo alone makes no review. */
export const selectReadableReviews = (ids: Ids, places: MediaPlaces) => (state: RootState) =>
  readable(ids, state.entities.reviews, places)

const none: Ids = []
/** What buyers say of a seller; absent until it has been read. */
export const selectReviewsOfSeller =
  (id: string, places: MediaPlaces) =>
  (state: RootState): Ids | undefined => {
    const { pages, isFetchingUser, errorsOfUsers } = state.user
    const ids = pages[id]?.reviewsIdsOfProvider ?? none
    if (ids.length > 0) return selectReadableReviews(ids, places)(state)
    return isFetchingUser[id] || !(pages[id] || errorsOfUsers[id]) ? undefined : none
  }
