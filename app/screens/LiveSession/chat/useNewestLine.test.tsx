import { act, renderHook } from '@testing-library/react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { expect, test } from 'vitest'
import { useNewestLine } from './useNewestLine.ts'

test('a finger leads back to older lines, and the oldest ones that go do not', () => {
  const { result } = renderHook(() => useNewestLine())
  const isBackAt = (y: number, height: number) => {
    const nativeEvent = { contentOffset: { y }, contentSize: { height }, layoutMeasurement: { height: 300 } }
    act(() => result.current.onScroll({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>))
    return result.current.isBack
  }
  expect(isBackAt(9700, 10_000)).toBe(false)
  // The list is shorter, and not yet at its end again.
  expect(isBackAt(7400, 7800)).toBe(false)
  expect(isBackAt(7500, 7800)).toBe(false)
  expect(isBackAt(7300, 7800)).toBe(true)
  // What comes in meanwhile leaves it there.
  expect(isBackAt(7300, 7900)).toBe(true)
  expect(isBackAt(7600, 7900)).toBe(false)
})
