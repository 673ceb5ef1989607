import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useLessMotion } from '../../device/useLessMotion'
import type { ChatRow } from './chatRows.ts'

/** Brings the end of a conversation into view: when somebody asks for it, and when they have written something. */
export function useNewest(written?: string) {
  const list = useRef<FlashListRef<ChatRow>>(null)
  const isStill = useLessMotion()
  const [isFarBack, setIsFarBack] = useState(false)
  const toNewest = useCallback(() => void list.current?.scrollToEnd({ animated: !isStill }), [isStill])
  const [before] = useState(written)
  useEffect(() => {
    if (written && written !== before) toNewest()
  }, [before, toNewest, written])

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent
    setIsFarBack(contentSize.height - contentOffset.y > 2 * layoutMeasurement.height)
  }
  return { list, toNewest, isFarBack, onScroll }
}
