import type { FlashListRef } from '@shopify/flash-list'
import { useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { ShownLine } from '../../../domain/live/chatLines.ts'

export function useNewestLine() {
  const ref = useRef<FlashListRef<ShownLine>>(null)
  const [isBack, setIsBack] = useState(false)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height
    setIsBack(below > 60)
  }
  return { ref, isBack, onScroll, toNewest: () => void ref.current?.scrollToEnd(), maintainVisibleContentPosition }
}
const maintainVisibleContentPosition = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: false,
}
