import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react'
import { ScrollView, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { BASE } from '../../components/ui/theme.ts'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import { useTouched } from '../../device/input/useTouched'

interface Props {
  /** What waits for the person stands at the end. */
  waitsAtEnd: boolean
  children: React.ReactNode
}

/** Goes to its end as soon as something waits there, also when only a late answer tells of it; never under somebody's hands. */
export const BookingScrollView = ({ waitsAtEnd, children }: Props) => {
  const room = useBottomRoom()
  const isStill = useLessMotion()
  const page = useRef<ComponentRef<typeof ScrollView>>(null)
  const { isTouched, sensor } = useTouched()
  const isAtEnd = useRef(false)

  const goToEnd = () => {
    if (!isTouched.current) page.current?.scrollToEnd({ animated: !isStill })
  }
  const arrive = useEffectEvent(goToEnd)
  useEffect(() => {
    if (!waitsAtEnd) return
    // What came last has its place only after this frame.
    const frame = requestAnimationFrame(arrive)
    return () => cancelAnimationFrame(frame)
  }, [waitsAtEnd])

  return (
    <ScrollView
      ref={page}
      scrollEventThrottle={16}
      {...sensor}
      onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
        isAtEnd.current = contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height > contentSize.height - BASE
      }}
      // Neither an error above the buttons nor what is read later must push them out of sight.
      onContentSizeChange={() => {
        if (isAtEnd.current) page.current?.scrollToEnd({ animated: false })
        else if (waitsAtEnd) goToEnd()
      }}
      contentContainerStyle={[styles.page, room]}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { paddingTop: BASE, gap: BASE } })
