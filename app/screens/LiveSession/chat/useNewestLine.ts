import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import type { ShownLine } from '../../../domain/live/chatLines.ts'

/** Whoever sees most of the last line is at the end. */
const nearly = 30

/**
 * Keeps the end of the chat in view, however quickly lines come in. Whoever draws it down to read what was said before
 * stays there until they come back.
 */
export function useNewestLine() {
  const ref = useRef<FlashListRef<ShownLine>>(null)
  const isStill = useLessMotion()
  const [isBack, setIsBack] = useState(false)
  const last = useRef({ y: 0, height: 0 })
  const toEnd = (animated: boolean) => ref.current?.getScrollResponder()?.scrollToEnd({ animated })
  return {
    ref,
    isBack,
    toNewest() {
      setIsBack(false)
      toEnd(!isStill)
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentSize, contentOffset, layoutMeasurement } = nativeEvent
      const below = contentSize.height - contentOffset.y - layoutMeasurement.height
      const { y, height } = last.current
      // New lines leave it where it is, and so do old ones that go: only a finger draws it down.
      if (below < nearly) setIsBack(false)
      else if (contentOffset.y < y && contentSize.height >= height) setIsBack(true)
      last.current = { y: contentOffset.y, height: contentSize.height }
    },
    onContentSizeChange() {
      if (!isBack) toEnd(false)
    },
    maintainVisibleContentPosition: isBack ? kept : followed,
  }
}

const kept = { startRenderingFromBottom: true }
const followed = { ...kept, disabled: true }
