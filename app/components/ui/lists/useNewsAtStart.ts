import { useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { BASE } from '../theme.ts'

/** For a FlashList whose news comes in at its start: whoever looks there sees it, and nobody else is moved by it. */
export function useNewsAtStart() {
  const [isAtStart, setIsAtStart] = useState(true)
  return {
    onScroll: ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsAtStart(contentOffset.x + contentOffset.y < BASE),
    maintainVisibleContentPosition: { disabled: isAtStart },
  }
}
