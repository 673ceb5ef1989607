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
