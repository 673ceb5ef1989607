import { act, renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { now } from '../../../device/clock'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useMissedEnds } from './useMissedEnds.ts'
import { SupabaseContext } from './useRoom.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function open() {
  const look = vi.fn()
  const store = createAppStore([({ every }) => every(retrieveLiveData, look)], {}, () => {})
  const room = roomOf('show')
  const say = (type: LiveListingEvent['type'], finishedAt?: number) =>
    act(() => room.hear({ event: 'listings', payload: { type, listingId: 'a', quantity: 1, finishedAt } }))
  const channel = { liveId: 'show', room, broadcastMessage: async () => true }
  renderHook(useMissedEnds, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SupabaseContext value={channel}>{children}</SupabaseContext>
      </Provider>
    ),
  })
  return { look, say }
}

test('an auction of whose end nothing is heard is looked up until it has ended', async () => {
  const { look, say } = open()
  const finishedAt = now() + 10_000
  say('start-auction', finishedAt)
  await act(() => vi.advanceTimersByTimeAsync(13_000))
  expect(look).not.toHaveBeenCalled()
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  const looks = look.mock.calls.length
  expect(looks).toBeGreaterThan(1)
  say('end-auction', finishedAt)
  await act(() => vi.advanceTimersByTimeAsync(60_000))
  expect(look).toHaveBeenCalledTimes(looks)
})

test('one that is said to have ended early is looked up now and then for a while, however often that is said', async () => {
  const { look, say } = open()
  const finishedAt = now() + 240_000
  say('start-auction', finishedAt)
  for (let i = 0; i < 50; i++) say('end-auction', finishedAt)
  // Hundreds hear it at the same moment.
  expect(look).not.toHaveBeenCalled()
  await act(() => vi.advanceTimersByTimeAsync(2500))
  expect(look).toHaveBeenCalledTimes(1)
  // Whoever has said so may save it late.
  await act(() => vi.advanceTimersByTimeAsync(12_500))
  const looks = look.mock.calls.length
  await act(() => vi.advanceTimersByTimeAsync(60_000))
  expect(look.mock.calls.length).toBeGreaterThan(looks)
  expect(look.mock.calls.length).toBeLessThan(6)
})
