import { act, renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { now } from '../../../device/clock'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useMissedEnds } from './useMissedEnds.ts'
import { SupabaseContext } from './useRoom.ts'

test('an auction of whose end nothing is heard is looked up until it has ended', async () => {
  vi.useFakeTimers()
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
  vi.useRealTimers()
})
