import { describe, expect, it } from 'vitest'
import * as listings from './listings.ts'
import { after, applied } from './testState.ts'

const first = listings.listingsLoaded({
  isNewSearch: true,
  totalItems: 9,
  endCursor: 2,
  listingsToView: ['a', 'b'],
  usersToView: ['u1'],
})
const next = (listingsToView: string[], isNewSearch = false) =>
  listings.listingsLoaded({ totalItems: 9, endCursor: 3, listingsToView, isNewSearch })

describe('search results', () => {
  it.each([
    ['a further page follows, each id once', next(['b', 'c']), ['a', 'b', 'c']],
    ['a new search replaces', next(['c'], true), ['c']],
    ['a new search may find nothing', next([], true), []],
  ])('%s', (_, action, ids) => {
    const { listingsToView, usersToView, endCursor } = after(first, action).listingsScreen
    expect({ listingsToView, usersToView, endCursor }).toEqual({
      listingsToView: ids,
      usersToView: ['u1'],
      endCursor: 3,
    })
  })

  it('are the same object when the same answer comes again, so that nothing is drawn again', () => {
    const once = after(first)
    expect(applied(once, first)).toBe(once)
  })
})

it('restoring the search history touches nothing else; a further page leaves the history alone', () => {
  const before = after(first)
  const restored = applied(before, listings.searchesHistoryRestored([{ q: 'hoya' }]))
  expect(restored.listingsScreen).toEqual({ ...before.listingsScreen, searchesHistory: [{ q: 'hoya' }] })
  expect(applied(restored, next(['c'])).listingsScreen.searchesHistory).toEqual([{ q: 'hoya' }])
})

it('strips load side by side, each into its own list', () => {
  const ask = (name: string) => listings.fetchResourceListings(name)
  const answer = (name: string, ids: string[], isNewSearch?: boolean) =>
    listings.resourceListingsLoaded(name, ids, { isNewSearch, endCursor: 2 })
  const half = after(ask('heroLives'), ask('trendingListings'), answer('heroLives', ['v1'], true))
  expect(half.listingsScreen).toMatchObject({
    isLoadingResourceListings: true,
    loadingByResource: { heroLives: false, trendingListings: true },
  })
  const whole = applied(half, answer('trendingListings', ['a']), answer('heroLives', ['v1', 'v2']))
  expect(whole.listingsScreen).toMatchObject({
    isLoadingResourceListings: false,
    listingsByResource: { heroLives: ['v1', 'v2'], trendingListings: ['a'] },
  })
})
