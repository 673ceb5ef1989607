import { expect, test } from 'vitest'
import { type LiveEvent, readEvent } from './events.ts'
import { getPlantState } from './plantState.ts'
import { emptyRoom, readRoomData, receive, type Room, roomFrom } from './room.ts'
import { getWinningBid } from './winningBid.ts'

type Said = readonly [event: LiveEvent, at: number]
const plant = (type: string, at: number, more: object = {}): Said => [
  readEvent('listings', { type, listingId: 'a', quantity: 1, isAuction: true, createdAt: at, ...more })!,
  at,
]
const bid = (userId: string, bidAmount: number, at: number, more: object = {}): Said => [
  readEvent('auctions', { type: 'bid', listingId: 'a', userId, bidAmount, bidTimestamp: at, ...more })!,
  at,
]
const after = (said: readonly Said[], room: Room = emptyRoom) =>
  said.reduce((now, [event, at]) => receive(now, event, at), room)
const leader = (room: Room) => getWinningBid(room)?.userId

const start = plant('start-auction', 10, { finishedAt: 100 })

test('the first of equal bids leads until the services name the winner', () => {
  const room = after([plant('pin', 1), start, bid('ann', 7, 20), bid('bob', 7, 21), bid('cat', 6, 22), bid('', 9, 23)])
  expect(leader(room)).toBe('ann')
  expect(leader(after([bid('bob', 7, 21, { type: 'end' }), bid('dan', 9, 99)], room))).toBe('bob')
})

test('nobody has won with a bid that came in after an auction without any', () => {
  const [late] = bid('ann', 7, 99)
  expect(leader(after([start, plant('end-auction', 101, { finishedAt: 100 }), [late, 102]]))).toBeUndefined()
  expect(leader(after([start, [late, 102]]))).toBe('ann')
})

test('a second start keeps the bids, and nothing but its end ends an auction', () => {
  const room = after([
    plant('pin', 1),
    start,
    bid('ann', 7, 20),
    plant('start-auction', 21, { finishedAt: 111 }),
    plant('update', 30, { quantity: 2 }),
    plant('pin', 31),
  ])
  expect(leader(room)).toBe('ann')
  expect(room.plants.a).toMatchObject({ finishedAt: 100 })
  expect(getPlantState(room.plants.a!, 101)).toBe('ending')

  // Whatever has become of the word of its end.
  expect(getPlantState(room.plants.a!, 30_000)).toBe('free')

  const again = after(
    [bid('ann', 7, 20, { type: 'end' }), plant('end-auction', 101), plant('start-auction', 110)],
    room,
  )
  expect(leader(again)).toBeUndefined()
})

test('a plant that is added once more, since its photo has come, stays on screen as it is', () => {
  const room = after([plant('pin', 1, { price: 2000 }), start, bid('ann', 7, 20)])
  const [late] = plant('add', 30, { price: 900, quantity: 5, finishedAt: undefined })
  expect(after([[late, 30]], room)).toEqual({ ...room, plants: { a: { ...room.plants.a, createdAt: 30 } } })
})

test('whoever takes a plant off screen as it is sold brings none back', () => {
  const sale = plant('update', 5, { quantity: 1 })
  const room = after([plant('pin', 1, { quantity: 2 }), sale, plant('unpin', 6, { quantity: 2 })])
  expect(room).toMatchObject({ currentId: undefined, plants: { a: { type: 'unpin', quantity: 1 } } })
})

test('who has won is told beside the next plant, which stays', () => {
  const next = plant('pin', 100, { listingId: 'b' })
  const room = after([start, bid('ann', 7, 20), next, bid('ann', 7, 101, { type: 'end' }), plant('end-auction', 101)])
  expect(room).toMatchObject({ currentId: 'b', end: { userId: 'ann', listingId: 'a' } })
  expect(leader(room)).toBeUndefined()
})

const saved = (type: string, createdAt: number, more: object = {}) => plant(type, createdAt, more)[0].payload
const heard = (said: readonly Said[]) => said.map(([event, at]) => ({ event, at }))

test.each<[what: string, said: Said[], data: object, expected: object]>([
  [
    'a sale that the channel has missed',
    [plant('pin', 1, { quantity: 2 })],
    { listings: [saved('pin', 1, { isPinned: true })] },
    { currentId: 'a', plants: { a: { quantity: 1 } } },
  ],
  [
    'a price that was raised while the channel was down',
    [plant('pin', 1, { price: 2000 })],
    { listings: [saved('update', 45_000, { isPinned: true, price: 2500 })] },
    { plants: { a: { price: 2500 } } },
  ],
  [
    'a plant taken off screen whose record is not saved yet',
    [plant('pin', 1), plant('unpin', 49_999)],
    { listings: [saved('pin', 1, { isPinned: true })] },
    { currentId: undefined, plants: { a: { type: 'unpin' } } },
  ],
  [
    'another plant, pinned while the channel was down',
    [plant('pin', 45_000)],
    { listings: [saved('pin', 45_000), saved('pin', 47_000, { listingId: 'b', isPinned: true })] },
    { currentId: 'b' },
  ],
  [
    'a plant that the host has just taken out',
    [plant('pin', 1), plant('delete', 50_001)],
    { listings: [saved('pin', 1, { isPinned: true })] },
    { currentId: undefined, plants: {} },
  ],
  ['a plant that went long ago', [plant('pin', 1)], { listings: [] }, { currentId: undefined, plants: {} }],
  [
    'bids of before, in their order, and one that came meanwhile',
    [bid('cat', 7, 50_001)],
    {
      listings: [saved('start-auction', 40_000, { finishedAt: 60_000, isPinned: true })],
      bids: [bid('ann', 7, 45_000)[0].payload, bid('bob', 7, 44_000)[0].payload],
    },
    { bids: [{ userId: 'ann' }, { userId: 'bob' }, { userId: 'cat' }] },
  ],
  [
    'a further auction of a plant of which somebody has won one',
    [start, bid('ann', 7, 20), bid('ann', 7, 101, { type: 'end' }), plant('end-auction', 101, { finishedAt: 100 })],
    {
      listings: [saved('start-auction', 40_000, { finishedAt: 60_000, isPinned: true })],
      bids: [bid('bob', 5, 45_000)[0].payload],
    },
    { bids: [{ userId: 'bob' }], end: undefined },
  ],
  [
    'no bids before an auction',
    [],
    { listings: [saved('pin', 40_000, { isPinned: true })], bids: [bid('bob', 5, 45_000)[0].payload] },
    { currentId: 'a', bids: [] },
  ],
  [
    'bids of an earlier auction, while the next begins',
    [plant('end-auction', 40_000), plant('start-auction', 50_001, { finishedAt: 60_000 }), bid('cat', 7, 50_002)],
    { listings: [saved('end-auction', 40_000, { isPinned: true })], bids: [bid('ann', 9, 30_000)[0].payload] },
    { currentId: 'a', bids: [{ userId: 'cat' }] },
  ],
])('reading again finds %s', (_, said, data, expected) => {
  expect(roomFrom(readRoomData(data), heard(said), 50_000, after(said))).toMatchObject(expected)
})
