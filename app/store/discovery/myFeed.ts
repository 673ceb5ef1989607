import { createSelector } from '@reduxjs/toolkit'
import { type FeedPosition, isNewSince } from '../../domain/discovery/feedGrid.ts'
import { action } from '../actions.ts'
import { listStateOf } from '../listState.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import type { RootState } from '../root.ts'

interface FeedPage extends Page {
  readonly listingsToView: Ids
  readonly newListings: Ids
  readonly newestSince: string
}

export const fetchMyFeed = action('FETCH_MY_FEED_REQUESTED', (payload: PageRequest = {}) => ({ payload }))
export const myFeedLoaded = action('FETCH_MY_FEED_SUCCESS', (page: FeedPage) => page)
export const myFeedFailed = failure('FETCH_MY_FEED_ERROR')
export const saveContentFeedPositions = action(
  'SAVE_CONTENT_FEED_POSITIONS_REQUESTED',
  (payload: { cards: readonly FeedPosition[] }) => ({ payload }),
)
export const feedPositionsSaved = action('SAVE_CONTENT_FEED_POSITIONS', (feedPositions: readonly FeedPosition[]) => ({
  feedPositions,
}))

/** First come the listings of the person's genera, then all others; `filters` is what the next page is asked with. */
export interface MyFeedState extends Operation, Paging {
  readonly request: PageRequest
  /** How often `listingsToView` was replaced, not only continued. */
  readonly beginnings: number
  readonly listingsToView: Ids
  /** Those of them that had come out since the last visit when they were loaded. */
  readonly newListings: Ids
  /** What came out after this time stands first in each beginning: the end of the visit before this one. */
  readonly newestSince?: string
  readonly feedPositions: readonly FeedPosition[]
}

const initial: MyFeedState = {
  ...idle,
  request: {},
  beginnings: 0,
  listingsToView: [],
  newListings: [],
  feedPositions: [],
}

export const myFeedScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchMyFeed,
    success: myFeedLoaded,
    failure: myFeedFailed,
    pages: ['listingsToView', 'newListings'],
    take: ['newestSince'],
  }),
  on(myFeedLoaded, ({ beginnings }, { isNewSearch }) => ({ beginnings: beginnings + (isNewSearch ? 1 : 0) })),
  on(feedPositionsSaved, (_, { feedPositions }) => ({ feedPositions })),
])

/** Plants that others are to replace give way at once, but while somebody pulls them down; they come back if those don't. */
export const selectFeedState = ({ MyFeedScreen: feed }: RootState) => {
  const { isLoading, error, request, listingsToView } = feed
  const isBeginning = isLoading && !error && request.isNewSearch && !request.isRefreshing
  const state = listStateOf(feed, isBeginning ? 0 : listingsToView.length)
  // Nobody who reads on in them wants others by themselves.
  return state.shows === 'rowsFromBefore' ? { ...state, error: null } : state
}

/** How many listings of the feed are newer than the last visit. */
export const selectNumberOfNew = createSelector(
  (state: RootState) => state.App.lastVisitedAt,
  (state: RootState) => state.MyFeedScreen.listingsToView,
  (state: RootState) => state.entities.listings,
  (lastVisitedAt, ids, listings) => new Set(ids.filter(id => isNewSince(lastVisitedAt, listings[id]))).size,
)
