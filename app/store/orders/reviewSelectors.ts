import { weakMapMemoize } from '@reduxjs/toolkit'
import { formatReviewContent } from '../../domain/orders/reviewText.ts'
import type { Entities } from '../../domain/records/records.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'

const readable = weakMapMemoize((ids: Ids, reviews: Entities['reviews']) =>
  ids.filter(id => formatReviewContent(reviews[id]?.content)),
)
/** Those with something to read: a photo alone makes no review. */
export const selectReadableReviews = (ids: Ids) => (state: RootState) => readable(ids, state.entities.reviews)

const none: Ids = []
/** What buyers say of a seller; absent until it has been read. */
export const selectReviewsOfSeller =
  (id: string) =>
  (state: RootState): Ids | undefined => {
    const { pages, isFetchingUser, errorsOfUsers } = state.user
    const ids = pages[id]?.reviewsIdsOfProvider ?? none
    if (ids.length > 0) return selectReadableReviews(ids)(state)
    return isFetchingUser[id] || !(pages[id] || errorsOfUsers[id]) ? undefined : none
  }
