import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useClock } from './useClock.ts'

test('what has passed has passed from the first moment on, and what passes shows within a second', () => {
  vi.useFakeTimers({ now: 10_000 })
  const { result } = renderHook(() => [useClock(now => now > 9000), useClock(now => now > 10_500)])
  expect(result.current).toEqual([true, false])
  act(() => vi.advanceTimersByTime(1000))
  expect(result.current).toEqual([true, true])
  vi.useRealTimers()
})

test('it rests in the background, and is right as soon as the app is back', () => {
  vi.useFakeTimers({ now: 10_000 })
  const { result, unmount } = renderHook(() => useClock(now => now > 15_000))
  const show = (isHidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  show(true)
  expect(vi.getTimerCount()).toBe(0)
  vi.setSystemTime(20_000)
  show(false)
  expect(result.current).toBe(true)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
})
