import { expect, test } from 'vitest'
import { maskBidderName } from './bids.ts'

test.each([
  ['plantlover', 'pla*****'],
  ['jo', 'jo*****'],
  [undefined, '*****'],
])('a bidder called %s shows as %s', (username, shown) => {
  const bid = { amount: 100, date: '2027-01-01T12:00:00Z' }
  expect(maskBidderName({ ...bid, bidder: { profile: { metadata: { username } } } })).toBe(shown)
})
