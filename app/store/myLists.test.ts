import { expect, it } from 'vitest'
import * as feed from './discovery/myFeed.ts'
import type { RootState } from './root.ts'
import * as mine from './selling/myListings.ts'
import { after, applied, type Action } from './testState.ts'

const page = { isNewSearch: true, hasNextPage: true, endCursor: 2, filters: { as: 'seller' } }
const newestSince = '2027-01-01T00:00:00.000Z'
const loaded = after(
  mine.myListingsLoaded({ ...page, listingsToView: ['l1'] }),
  feed.myFeedLoaded({ ...page, newestSince, listingsToView: ['l1'], newListings: ['l1'] }),
)

it.each<[string, Action, keyof RootState, object]>([
  [
    'a further page of the feed leaves what was new before it',
    feed.myFeedLoaded({ ...page, newestSince, isNewSearch: false, listingsToView: ['l1', 'l2'], newListings: [] }),
    'MyFeedScreen',
    { listingsToView: ['l1', 'l2'] },
  ],
])('%s', (_, action, slice, change) => {
  expect(applied(loaded, action)[slice]).toEqual({ ...loaded[slice], ...change })
})
