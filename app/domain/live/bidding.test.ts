import { expect, test } from 'vitest'
import { getAmountToBeat, getFate, getNextBid, whyNoBid } from './bidding.ts'
import { emptyRoom, type Room } from './room.ts'

/** A room in which these bids for a plant came in, one after another, until 100. */
const roomOf = (
  price: number | undefined,
  ...bids: readonly (readonly [userId: string, bidAmount: number])[]
): Room => ({
  ...emptyRoom,
  currentId: 'a',
  plants: { a: { type: 'start-auction', listingId: 'a', quantity: 1, price, finishedAt: 100 } },
  bids: bids.map(([userId, bidAmount]) => ({ type: 'bid', listingId: 'a', userId, bidAmount })),
})

test.each([
  [undefined, [], 1, 2],
  [2000, [], 20, 21],
  [1250, [], 12.5, 13.5],
  [2000, [['ann', 35]], 35, 45],
  [2000, [['ann', 13.51]], 13.51, 23.51],
] as const)('from %s cents, after %j: more than $%s, at once $%s', (price, bids, toBeat, next) => {
  const room = roomOf(price, ...bids)
  expect([getAmountToBeat(room), getNextBid(room)]).toEqual([toBeat, next])
})

const offer = (bidAmount: number, listingId = 'a') => ({ listingId, bidAmount })

test.each([
  ['leads', offer(36), 99, undefined],
  ['is no more than the leading one', offer(35), 99, 'low'],
  ['comes after the end', offer(36), 100, 'late'],
  ['is for a plant that is gone from the screen', offer(36, 'b'), 99, 'late'],
] as const)('a bid that %s', (_, bid, now, why) => {
  expect(whyNoBid(roomOf(2000, ['ann', 35]), bid, now)).toBe(why)
})

test.each([
  ['has not come back', [['ann', 35]], undefined],
  [
    'led, and was outbid since',
    [
      ['me', 40],
      ['ann', 50],
    ],
    'led',
  ],
  [
    'came after another of as much',
    [
      ['ann', 40],
      ['me', 40],
    ],
    'low',
  ],
] as const)('of a bid that %s', (_, bids, fate) => {
  expect(getFate(roomOf(2000, ...bids), 'me', offer(40))).toBe(fate)
})
