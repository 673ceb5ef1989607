import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import type { ChatRow } from './chatRows.ts'

/** Whoever sees most of the last message is at the end. */
const nearly = 40

/**
 * Brings the end of a conversation into view: when somebody asks for it, and when they have written something. It stays
 * there when a keyboard takes the room away.
 */
export function useNewest(written?: string) {
  const list = useRef<FlashListRef<ChatRow>>(null)
  const isStill = useLessMotion()
  const [isFarBack, setIsFarBack] = useState(false)
  const toNewest = useCallback(() => void list.current?.scrollToEnd({ animated: !isStill }), [isStill])
  const isAtEnd = useRef(true)
  const height = useRef(0)
  const [before] = useState(written)
  useEffect(() => {
    if (written && written !== before) toNewest()
  }, [before, toNewest, written])

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height
    isAtEnd.current = below < nearly
    setIsFarBack(below > layoutMeasurement.height)
  }
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height < height.current && isAtEnd.current) list.current?.scrollToEnd({ animated: false })
    height.current = layout.height
  }
  return { list, toNewest, isFarBack, onScroll, onLayout }
}
