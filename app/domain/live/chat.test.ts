import { expect, test } from 'vitest'
import { chatLines } from './chatLines.ts'
import { type LiveChatMessage, readEvent } from './events.ts'
import { chatFrom, type ChatLine } from './hearLine.ts'
import { emptyRoom, receive, type Room, roomFrom, readRoomData } from './room.ts'

const line = (heardAt: number, displayName: string, more: Partial<LiveChatMessage> = {}): ChatLine => ({
  type: 'system',
  event: 'join',
  message: 'Just Joined',
  displayName,
  heardAt,
  ...more,
})
const bought = { event: 'buy', message: 'bought' } as const
const said = { event: undefined, type: 'user', message: 'hello' } as const

test.each<[name: string, chat: readonly ChatLine[], shown: readonly string[], waiting: readonly string[]]>([
  ['one arrival as it is', [line(0, 'Ann')], [], ['Just Joined']],
  ['two arrivals', [line(0, 'Ann'), line(1999, 'Bob')], [], ['Ann and Bob just joined!']],
  ['three', [line(0, 'Ann'), line(1, 'Bob'), line(2, 'Cat')], [], ['Ann, Bob and Cat just joined!']],
  [
    'more, after purchases',
    [...['Ann', 'Bob', 'Cat', 'Dan'].map(name => line(0, name)), line(0, 'Eve', bought), line(0, 'Fay')],
    [],
    ['bought', 'Ann, Bob and 3 people just joined!'],
  ],
  [
    'each group where it was due',
    [line(0, 'Ann'), line(1000, 'Gus', said), line(1500, 'Bob'), line(3600, 'Gus', said), line(3700, 'Cat')],
    ['hello', 'Ann and Bob just joined!', 'hello'],
    ['Just Joined'],
  ],
])('arrivals in the chat: %s', (_, chat, shown, waiting) => {
  const { lines, waiting: others, due } = chatLines(chat)
  expect(lines.map(({ message }) => message)).toEqual(shown)
  expect(others.map(({ message }) => message)).toEqual(waiting)
  expect(due).toBe(chat.at(-1)!.heardAt + 2000)
})

test('a chat that is read again keeps what was said before it, and knows its lines again', () => {
  const known = [1, 2, 3].map(createdAt => line(createdAt + 10, 'Ann', { ...said, createdAt }))
  const read = [2, 3, 4, 9e15].map(createdAt => ({ ...said, displayName: 'Ann', createdAt }))
  expect(chatFrom(read, known, 100).map(({ createdAt, heardAt }) => [createdAt, heardAt])).toEqual([
    [1, 11],
    [2, 12],
    [3, 13],
    [4, 4],
    [9e15, 100],
  ])
  expect(chatFrom([], known, 100)).toEqual(known)
})

test('strangers neither pin nothing nor send books, and the oldest lines go', () => {
  const hear = (room: Room, payload: object) => receive(room, readEvent('chat', payload)!, 0)
  expect(hear(emptyRoom, { type: 'pinned' })).toEqual(emptyRoom)
  expect(hear(emptyRoom, { type: 'user', message: ' ' })).toEqual(emptyRoom)
  expect(hear(emptyRoom, { type: 'user', message: 'x'.repeat(1e5) }).chat[0]!.message).toHaveLength(2000)
  const kept = [{ type: 'user', message: ' ' }, { type: 'user' }, { type: 'system', message: 'hi' }, null]
  expect(readRoomData({ chat: kept, pinnedChat: kept[0] })).toMatchObject({ chat: [], pinnedChat: undefined })
  const busy = { ...emptyRoom, chat: Array.from({ length: 2000 }, (_, i) => line(i, 'Ann')) }
  const { chat } = hear(busy, { type: 'user', message: 'newest' })
  expect([chat.length, chat[0]!.heardAt, chat.at(-1)!.message]).toEqual([1501, 500, 'newest'])
})

test('an invitation outlasts what takes a guest off video, but not being told to leave', () => {
  const users = (payload: object) => readEvent('users', payload)!
  const room = [users({ action: 'invite', users: ['ann'] }), users({ action: 'join', userId: 'ann' })].reduce(
    (now, event) => receive(now, event, 0),
    emptyRoom,
  )
  const readAt = (askedAt: number) =>
    roomFrom(readRoomData({ guest: {} }), [{ event: users({ action: 'join', userId: 'ann' }), at: 0 }], askedAt, room)
  // The host may not have saved it yet.
  expect(readAt(1000)).toMatchObject({ guest: { userId: 'ann' } })
  expect(readAt(2000)).toMatchObject({ guest: undefined, invitedUsers: ['ann'] })
  expect(receive(room, users({ action: 'leave', users: ['bob'] }), 0)).toEqual(room)
  expect(receive(room, users({ action: 'leave', users: ['ann'] }), 0)).toMatchObject({
    guest: undefined,
    invitedUsers: [],
  })
})

test('whoever lost their place on video to another is asked anew, and so is whoever was told to leave', () => {
  const users = (payload: object) => readEvent('users', payload)!
  const hear = (room: Room, ...said: object[]) => said.reduce<Room>((now, one) => receive(now, users(one), 0), room)
  const onVideo = hear(emptyRoom, { action: 'invite', users: ['ann'] }, { action: 'join', userId: 'ann' })
  const asked = hear(onVideo, { action: 'invite', users: ['bob'] })
  expect(asked.invitedUsers).toEqual(['ann', 'bob'])
  const guest = { userId: 'bob' }
  expect(hear(asked, { action: 'join', ...guest }).invitedUsers).toEqual(['bob'])
  // The same for whoever was offline as that happened.
  expect(roomFrom(readRoomData({ guest }), [], 9000, onVideo)).toMatchObject({ guest, invitedUsers: [] })

  const invitation = { event: users({ action: 'invite', users: ['ann'] }), at: 0 }
  const left = hear(onVideo, { action: 'leave', users: ['ann'] })
  expect(roomFrom(readRoomData({}), [invitation], 3000, left).invitedUsers).toEqual([])
})
