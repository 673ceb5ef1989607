import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { readRoomData } from '../../../domain/live/room.ts'
import { roomOf } from './roomOf.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a line is drawn at once, and a burst of them in one go', () => {
  const room = roomOf('show')
  const drawn: unknown[] = []
  room.subscribe(() => drawn.push(room.state().chat.at(-1)?.message))
  for (let i = 1; i <= 500; i++) room.hear({ event: 'chat', payload: { type: 'user', message: `${i}`, createdAt: i } })
  expect(drawn).toEqual(['1'])
  vi.advanceTimersByTime(1000)
  expect(drawn).toEqual(['1', '500'])
})

test('what comes twice is told once', () => {
  const room = roomOf('show')
  const told = vi.fn()
  room.listen(told)
  const join = (createdAt?: number) =>
    room.hear({ event: 'users', payload: { action: 'join', userId: 'ann', createdAt } })
  join(1)
  join(1)
  join(2)
  expect(told).toHaveBeenCalledTimes(2)
})

test('a room that is read again and has not changed is not drawn again', () => {
  const room = roomOf('show')
  const drawn = vi.fn()
  room.subscribe(drawn)
  const read = (note: string) => {
    room.load(readRoomData({ note, listings: [{ listingId: 'hoya', quantity: 1 }] }), Date.now())
    vi.advanceTimersByTime(1000)
  }
  read('Hello')
  read('Hello')
  expect(drawn).toHaveBeenCalledTimes(1)
  read('Back at nine')
  expect(drawn).toHaveBeenCalledTimes(2)
})
