import { describe, expect, it } from 'vitest'
import { after } from '../testState.ts'
import { fetchListings, listingsFailed, listingsLoaded, searchResults } from './search.ts'

const found = (listingsToView: string[], isNewSearch = false) =>
  listingsLoaded('one', { totalItems: 9, endCursor: 3, listingsToView, usersToView: ['u1'], isNewSearch })
const first = found(['a', 'b'], true)

describe('search results', () => {
  it.each([
    ['a further page follows, each id once', found(['b', 'c']), ['a', 'b', 'c']],
    ['a new search replaces', found(['c'], true), ['c']],
    ['a new search may find nothing', found([], true), []],
    ['what is there stays while the next page loads', fetchListings('one'), ['a', 'b']],
    ['a new search stands alone, also if it fails', fetchListings('one', { isNewSearch: true }), []],
    ['other searches have their own', fetchListings('two', { isNewSearch: true }), ['a', 'b']],
  ])('%s', (_, action, ids) => {
    const { one } = after(first, action, listingsFailed('two', {})).listingsScreen.searches
    expect(one?.listingsToView).toEqual(ids)
  })

  it('are the same object when the same answer comes again, so that nothing is drawn again', () => {
    const once = searchResults(undefined, first)
    expect(searchResults(once, first)).toBe(once)
  })
})
