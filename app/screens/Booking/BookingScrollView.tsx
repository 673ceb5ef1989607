import { type ComponentRef, useCallback, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BASE } from '../../components/theme.ts'
import { useLessMotion } from '../../device/useLessMotion'

interface Props {
  /** What waits for the person stands at the end. */
  hasToScroll?: boolean
  children: React.ReactNode
}

/** Brings its end into view once, unless somebody has begun to read. */
export const BookingScrollView = ({ hasToScroll = false, children }: Props) => {
  const { bottom } = useSafeAreaInsets()
  const isStill = useLessMotion()
  const page = useRef<ComponentRef<typeof ScrollView>>(null)
  const isUntouched = useRef(true)
  const leaveAlone = useCallback(() => {
    isUntouched.current = false
  }, [])

  useEffect(() => {
    if (!hasToScroll || !isUntouched.current) return
    // What came last has its place only after this frame.
    const frame = requestAnimationFrame(() => {
      if (isUntouched.current) page.current?.scrollToEnd({ animated: !isStill })
      leaveAlone()
    })
    return () => cancelAnimationFrame(frame)
  }, [hasToScroll, isStill, leaveAlone])

  return (
    <ScrollView
      ref={page}
      scrollEventThrottle={16}
      onTouchStart={leaveAlone}
      onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        if (nativeEvent.contentOffset.y > 0) leaveAlone()
      }}
      contentContainerStyle={[styles.page, { paddingBottom: Math.max(bottom, BASE) }]}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { paddingTop: BASE, gap: BASE } })
