import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { hostPatience, useIsLasting } from './usePresence.ts'

afterEach(() => void vi.useRealTimers())

test('nobody is taken for long gone by somebody who has only just come back to the app', async () => {
  vi.useFakeTimers()
  const show = (isHidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  const { result } = renderHook(() => useIsLasting(true, hostPatience))
  await pass(60_000)
  show(true)
  await pass(hostPatience)
  show(false)
  expect(result.current).toBe(false)
  await pass(hostPatience)
  expect(result.current).toBe(true)
})
