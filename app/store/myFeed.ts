import type { Ids, Paging } from './paging.ts'
import { idle, reducer, type Operation } from './reducer.ts'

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

export const myFeedScreen = reducer(initial, () => [])
