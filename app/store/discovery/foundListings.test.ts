import { expect, it } from 'vitest'
import { after, applied } from '../testState.ts'
import * as listings from './foundListings.ts'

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
