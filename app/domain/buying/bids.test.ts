import { expect, test } from 'vitest'
import { getAuctionPhase, getBidNews, getStanding, maskBidderName } from './bids.ts'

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
  ['a bid that leads', { standing: 'leads' }, 'leads'],
  ['one that somebody has topped', { standing: 'outbid' }, 'outbid'],
  ['one topped as far as an old history tells, which may lack the next one', { standing: 'outbid', isOld: true }],
  ['one refused for a higher maximum', { standing: 'outbid', refusal: 'outbid' }, 'outbid'],
  ['one refused so, after which they led from elsewhere', { standing: 'leads', refusal: 'outbid' }, 'leads'],
  [
    'one refused so, where an old history knows nothing of it',
    { standing: 'leads', isOld: true, refusal: 'outbid' },
    'outbid',
  ],
  ['one that never arrived, after another was topped', { standing: 'outbid', refusal: 'other' }],
  ['a raise that never arrived', { standing: 'leads', refusal: 'other' }, 'leads'],
  ['an auction that somebody else has won', { phase: 'over', standing: 'outbid', refusal: 'outbid' }, 'ended'],
  ['an auction that was won', { phase: 'over', standing: 'leads', outcome: 'won' }, 'won'],
] as const)('what there is to say of %s', (_, facts, news?: string) => {
  expect(getBidNews({ phase: 'open', isOld: false, ...facts })).toBe(news)
})

test.each([
  ['2027-01-01T12:03:01Z', 'open'],
  ['2027-01-01T12:02:59Z', 'closing'],
  ['2027-01-01T11:59:59Z', 'over'],
  [undefined, 'open'],
])('at noon an auction until %s is %s', (end, phase) => {
  expect(getAuctionPhase(end, Date.parse('2027-01-01T12:00:00Z'))).toBe(phase)
})
