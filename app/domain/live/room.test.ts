import { expect, test } from 'vitest'
import { type LiveEvent, readEvent } from './events.ts'
import { emptyRoom, type Heard, readRoomData, receive, type Room, roomFrom } from './room.ts'

const said = (event: string, payload: object): LiveEvent => readEvent(event, payload)!
const plant = (listingId: string, more: object = {}) =>
  said('listings', { type: 'pin', listingId, quantity: 1, createdAt: 1, ...more })
const bid = (userId: string, bidAmount: number, bidTimestamp: number, listingId = 'a') =>
  said('auctions', { type: 'bid', listingId, userId, bidAmount, bidTimestamp })
const after = (heard: readonly (readonly [LiveEvent, at?: number])[], room: Room = emptyRoom) =>
  heard.reduce((now, [event, at = 0]) => receive(now, event, at), room)

test('bids count for the plant on screen, once, and late only by both clocks', () => {
  const running = plant('a', { type: 'start-auction', finishedAt: 1000, createdAt: 2 })
  const room = after([
    [plant('a')],
    [running],
    [bid('ann', 5, 900), 1100],
    [bid('ann', 5, 900), 1200],
    [bid('bob', 6, 1100), 950],
    [bid('cat', 7, 1100), 1100],
    [bid('dan', 8, 900, 'b'), 950],
  ])
  expect(room.bids.map(({ userId }) => userId)).toEqual(['ann', 'bob'])
  // Nobody has heard of a bid that comes in after the word of the end: it does not lead.
  const ended = plant('a', { type: 'end-auction', finishedAt: 1000, createdAt: 2100 })
  expect(
    after(
      [
        [ended, 2100],
        [bid('eve', 9, 990), 2200],
      ],
      room,
    ).bids,
  ).toEqual(room.bids)
  // The next plant comes on screen before the services have named the winner.
  expect(after([[plant('b')], [bid('eve', 9, 950)]], room).bids).toEqual([])
})

test('what is read again takes away nothing that is newer', () => {
  const heard: Heard[] = [
    { event: said('chat', { type: 'user', message: 'hi', userId: 'ann', createdAt: 40 }), at: 40 },
    { event: plant('a', { price: 300, createdAt: 95 }), at: 95 },
    { event: said('chat', { type: 'user', message: 'hey', userId: 'ann', createdAt: 99 }), at: 99 },
    { event: said('chat', { type: 'user', message: 'ho', userId: 'bob', createdAt: 105 }), at: 105 },
  ]
  const now = after(heard.map(({ event, at }) => [event, at]))
  const data = readRoomData({
    // What the host and the service have to save is still on its way.
    listings: [{ type: 'add', listingId: 'a', price: 200, createdAt: 50 }, { listingId: 'broken' }, null],
    chat: [{ type: 'user', message: 'hi', userId: 'ann', createdAt: new Date(40).toISOString() }],
    mutedUsers: [{ user_id: 'cat' }, {}],
  })
  const room = roomFrom(data, heard, 100, now)
  expect(room.plants.a?.price).toBe(300)
  expect(room.chat.map(({ message }) => message)).toEqual(['hi', 'hey', 'ho'])
  expect(after([[said('chat', { type: 'user', message: 'no', userId: 'cat' })]], room).chat).toEqual(room.chat)
})

test('nobody can end an auction for the others while it runs, nor have one that never ends', () => {
  const runs = after([[plant('a', { type: 'start-auction', finishedAt: 60_000 })], [bid('ann', 5, 900), 900]])
  const ended = plant('a', { type: 'end-auction', finishedAt: 60_000, createdAt: 950 })
  const end = said('auctions', { type: 'end', listingId: 'a', userId: 'eve', bidAmount: 6 })
  expect(
    after(
      [
        [end, 1000],
        [ended, 1000],
      ],
      runs,
    ),
  ).toBe(runs)
  expect(after([[end, 61_000]], runs).end?.userId).toBe('eve')
  // The live service has it, and this device's clock is wrong.
  const data = readRoomData({ listings: [{ ...ended.payload, isPinned: true }], bids: [end.payload] })
  expect(roomFrom(data, [{ event: ended, at: 1000 }], 1001, runs)).toMatchObject({ end: { userId: 'eve' } })

  const endless = plant('b', { type: 'start-auction', finishedAt: 8e15 })
  const rooms = [after([[endless]]), roomFrom(readRoomData({ listings: [endless.payload] }), [], 100)]
  expect(rooms.map(({ plants }) => plants.b?.finishedAt)).toEqual([undefined, undefined])
})

test.each([
  ['listings', { type: 'pin', listingId: 'a', price: -500, quantity: -1, auctionTimer: '1e9', title: 7 }],
  ['auctions', { type: 'bid', listingId: 'a', bidAmount: 1e300 }],
])('of %s nothing is taken that no screen can show', (event, payload) => {
  const { type, listingId } = payload
  expect(JSON.parse(JSON.stringify(said(event, payload).payload))).toEqual({ type, listingId })
})

test('a plant of which there are very many is for sale', () => {
  const { quantity } = after([[plant('a', { quantity: 99_999 })]]).plants.a!
  expect(quantity).toBe(10_000)
})

test('a host is heard, whatever strangers say of them', () => {
  const silence = [
    said('users', { action: 'mute', users: ['host', 'ann'] }),
    said('users', { action: 'block', users: ['host'] }),
  ]
  const speak = ['host', 'ann'].map(userId => said('chat', { type: 'user', message: `I am ${userId}`, userId }))
  const data = readRoomData({ hostId: 'host', mutedUsers: [{ user_id: 'host' }], blockedUsers: [{ user_id: 'host' }] })
  const heard = (events: readonly LiveEvent[], room: Room) =>
    after(
      events.map(event => [event]),
      room,
    ).chat
  const messages = [
    heard([...silence, ...speak], roomFrom(data, [], 100)),
    // Said before it was known who hosts the show.
    heard(
      speak,
      roomFrom(
        data,
        silence.map(event => ({ event, at: 99 })),
        100,
      ),
    ),
  ].map(chat => chat.map(({ message }) => message))
  expect(messages).toEqual([['I am host'], ['I am host']])
})
