import { expect, test } from 'vitest'
import { getAuctionPhase, getStanding, maskBidderName } from './bids.ts'

test.each([
  ['plantlover', 'pla*****'],
  ['jo', 'jo*****'],
  [undefined, '*****'],
])('a bidder called %s shows as %s', (username, shown) => {
  const bid = { amount: 100, date: '2027-01-01T12:00:00Z' }
  expect(maskBidderName({ ...bid, bidder: { profile: { metadata: { username } } } })).toBe(shown)
})

test.each([
  ['iris', 'leads'],
  ['moss', 'outbid'],
  ['noah', undefined],
])('after bids of moss and iris, %s stands as “%s”', (userId, standing) => {
  const bids = ['iris', 'moss', 'iris'].map(id => ({ amount: 100, date: '2027-01-01T12:00:00Z', bidder: { id } }))
  expect(getStanding(bids, userId)).toBe(standing)
})

test.each([
  ['2027-01-01T12:03:01Z', 'open'],
  ['2027-01-01T12:02:59Z', 'closing'],
  ['2027-01-01T11:59:59Z', 'over'],
  [undefined, 'open'],
])('at noon an auction until %s is %s', (end, phase) => {
  expect(getAuctionPhase(end, Date.parse('2027-01-01T12:00:00Z'))).toBe(phase)
})
