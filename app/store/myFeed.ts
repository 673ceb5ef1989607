import { action } from './actions.ts'
import type { Search } from './listings.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

export const fetchMyFeed = action(
  'FETCH_MY_FEED_REQUESTED',
  (payload: Search & { readonly isRefreshing?: boolean } = {}) => ({ payload }),
)
/** `myFeedFetched` comes only while the listings of followed genera are being shown. */
export const myFeedLoaded = action(
  'FETCH_MY_FEED_SUCCESS',
  (
    page: Page & {
      readonly listingsToView: Ids
      readonly perPage: number
      readonly currentPage: number
      readonly myFeedFetched?: boolean
    },
  ) => page,
)
export const myFeedFailed = failure('FETCH_MY_FEED_ERROR')
export const saveContentFeedPositions = action(
  'SAVE_CONTENT_FEED_POSITIONS_REQUESTED',
  (payload: { cards: readonly FeedPosition[] }) => ({ payload }),
)
export const feedPositionsSaved = action('SAVE_CONTENT_FEED_POSITIONS', (feedPositions: readonly FeedPosition[]) => ({
  feedPositions,
}))

/** Where an editorial card stands in the feed's grid. */
export interface FeedPosition {
  readonly id: number | string
  readonly pos: number
}
export interface MyFeedState extends Operation, Paging {
  readonly isLoadingNextPage: boolean
  readonly listingsToView: Ids
  readonly perPage: number
  readonly currentPage: number
  /** The listings of followed genera are all shown; further pages bring others. */
  readonly myFeedFetched: boolean
  readonly feedPositions: readonly FeedPosition[]
}

const initial: MyFeedState = {
  ...idle,
  isLoadingNextPage: false,
  listingsToView: [],
  perPage: 48,
  currentPage: 1,
  myFeedFetched: false,
  feedPositions: [],
}

export const myFeedScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchMyFeed,
    success: myFeedLoaded,
    failure: myFeedFailed,
    pages: ['listingsToView'],
    nextPage: 'isLoadingNextPage',
    take: ['perPage', 'currentPage'],
  }),
  on(myFeedLoaded, (now, { myFeedFetched = now.myFeedFetched }) => ({ myFeedFetched })),
  on(feedPositionsSaved, (_, { feedPositions }) => ({ feedPositions })),
])
