import { type ComponentRef, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { BASE } from '../../components/ui/theme.ts'
import { useLessMotion } from '../../device/appearance/useLessMotion'

interface Props {
  /** What waits for the person stands at the end. */
  opensAtEnd: boolean
  children: React.ReactNode
}

/** Goes to its end on arrival if that is what somebody came for, and never again by itself. */
export const BookingScrollView = ({ opensAtEnd, children }: Props) => {
  const room = useBottomRoom()
  const isStill = useLessMotion()
  const page = useRef<ComponentRef<typeof ScrollView>>(null)
  const [hasToScroll] = useState(opensAtEnd)
  const hasArrived = useRef(false)
  const isAtEnd = useRef(false)

  useEffect(() => {
    if (!hasToScroll || hasArrived.current) return
    // What came last has its place only after this frame.
    const frame = requestAnimationFrame(() => {
      if (!hasArrived.current) page.current?.scrollToEnd({ animated: !isStill })
      hasArrived.current = true
    })
    return () => cancelAnimationFrame(frame)
  }, [hasToScroll, isStill])

  return (
    <ScrollView
      ref={page}
      scrollEventThrottle={16}
      onTouchStart={() => {
        hasArrived.current = true
      }}
      onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
        isAtEnd.current = contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height > contentSize.height - BASE
      }}
      // An error above the buttons must not push them out of sight.
      onContentSizeChange={() => {
        if (isAtEnd.current) page.current?.scrollToEnd({ animated: false })
      }}
      contentContainerStyle={[styles.page, room]}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { paddingTop: BASE, gap: BASE } })
