import { use, useCallback, useEffect, useRef, useState } from 'react'
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useBackWithin } from '../../../device/input/backButton'
import { useDialogFocus } from '../../../device/input/dialogFocus'
import { KeyboardRoom } from '../../../device/input/KeyboardRoom'
import { useNativeDriver } from '../../../device/platform'
import { useSettled } from '../hooks/useSettled.ts'
import { materialTheme } from '../theme.ts'
import { Reach, usePlaceOnStage } from './SheetStage.tsx'
import { usePull } from './usePull.ts'

const { COLORS } = materialTheme

interface Props {
  'aria-label': string
  isOpen: boolean
  close: () => void
  /** Its distance from the top of the screen. */
  top?: number
  /** No taller than its content. */
  isFitted?: boolean
  /** How much of it is seen at first: the rest comes up when it is pulled. */
  rest?: number
  /** Its colour. */
  ground?: string
  /** Leaves the screen beneath as usable as before. */
  isBeside?: boolean
  /** What it is pulled by, such as a `SheetBar`. */
  bar?: React.ReactNode
  children: React.ReactNode
}

/**
 * A sheet that lies in its screen, a `SheetStage`: several can be open at once, and pages open above them. Its content is
 * made anew each time it opens; what is to stay stands outside of it.
 */
export const ScreenSheet = ({ isOpen, isBeside = false, ...props }: Props) => {
  const [isThere, setIsThere] = useState(isOpen)
  if (isOpen && !isThere) setIsThere(true)
  const { place, isCovered } = usePlaceOnStage(isThere, isBeside)
  useBackWithin(isOpen && !isBeside, props.close)
  if (!isThere) return null
  return (
    <Reach isCovered={isCovered} style={[styles.room, { zIndex: place + 1 }]}>
      <Risen {...props} isOpen={isOpen} isBeside={isBeside} onGone={() => setIsThere(false)} />
    </Reach>
  )
}

const Risen = ({ isOpen, close, isBeside, onGone, ...props }: Props & { onGone: () => void }) => {
  const { 'aria-label': label, top = 100, isFitted = false, rest, ground = COLORS.WHITE, bar, children } = props
  const { height: screen } = useWindowDimensions()
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  const most = screen - Math.max(top, edge)
  const [height, setHeight] = useState(most)
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
  const latest = useRef({ close, onGone })
  useEffect(() => {
    latest.current = { close, onGone }
  })
  const pullAway = useCallback(() => latest.current.close(), [])
  const { offset, handlers } = usePull(rest === undefined ? 0 : Math.max(0, most - rest), pullAway)

  const [arrival] = useState(() => new Animated.Value(0))
  const duration = useLessMotion() ? 0 : 250
  useEffect(() => {
    const move = Animated.timing(arrival, { toValue: isOpen ? 1 : 0, duration, easing, useNativeDriver })
    move.start(({ finished }) => finished && !isOpen && latest.current.onGone())
    return () => move.stop()
  }, [arrival, duration, isOpen])

  const isSettled = useSettled(isOpen)
  const translateY = Animated.add(arrival.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }), offset)
  const dialog = useDialogFocus()
  return (
    <KeyboardRoom style={styles.stand}>
      {!isBeside && (
        // For fingers only: others have the back button, and a way out in the content.
        <Animated.View
          style={[styles.shade, { opacity: arrival }]}
          onStartShouldSetResponder={() => true}
          // The second tap of the pair that opened it closes nothing.
          onResponderRelease={() => isSettled && close()}
        />
      )}
      <Animated.View
        {...(!isBeside && { ref: dialog, role: 'dialog' as const, 'aria-modal': true })}
        aria-label={label}
        onLayout={measure}
        onAccessibilityEscape={close}
        style={[
          styles.sheet,
          isFitted ? { maxHeight: most } : { height: most, flexShrink: 1 },
          { backgroundColor: ground, transform: [{ translateY }] },
        ]}
      >
        <View {...handlers}>{bar ?? <View style={styles.handle} />}</View>
        {children}
      </Animated.View>
    </KeyboardRoom>
  )
}

const easing = Easing.out(Easing.cubic)

const styles = StyleSheet.create({
  room: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  stand: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  shade: { position: 'absolute', inset: 0, backgroundColor: COLORS.DIMMED },
  sheet: { overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: COLORS.INPUT,
  },
})
