import { use, useCallback, useEffect, useRef, useState } from 'react'
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useDialogFocus } from '../../../device/input/dialogFocus'
import { grasp } from '../../../device/input/grasp'
import { KeyboardRoom } from '../../../device/input/KeyboardRoom'
import { useNativeDriver } from '../../../device/platform'
import { t } from '../../../i18n/t.ts'
import { HasArrived } from '../form/useAutoFocus.ts'
import { FieldScope } from '../form/wrongFields.tsx'
import { useSettled } from '../hooks/useSettled.ts'
import { materialTheme } from '../theme.ts'
import { Grip } from './Grip.tsx'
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
  /** Whether the rest is seen, where something beside the sheet brings it up, too. */
  up?: readonly [isUp: boolean, setIsUp: (isUp: boolean) => void]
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
  const [{ wasOpen, isThere, count }, setStay] = useState({ wasOpen: false, isThere: false, count: 0 })
  if (isOpen !== wasOpen) setStay({ wasOpen: isOpen, isThere: true, count: isOpen ? count + 1 : count })
  const { place, isCovered } = usePlaceOnStage({ isOpen, isThere, isBeside, close: props.close })
  // Not before the others know that it covers them: they keep the place of whoever uses the keyboard.
  if (place < 0) return null
  return (
    <Reach isCovered={isCovered} style={[styles.room, { zIndex: place + 1 }]}>
      <Risen
        {...props}
        key={count}
        isOpen={isOpen}
        isBeside={isBeside}
        onGone={() => setStay(now => ({ ...now, isThere: now.wasOpen }))}
      />
    </Reach>
  )
}

const Risen = ({ isOpen, close, isBeside, onGone, ...props }: Props & { onGone: () => void }) => {
  const { 'aria-label': label, top = 100, isFitted = false, rest, up, ground = COLORS.WHITE, bar, children } = props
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
  const { offset, handlers, hidden, isUp, toggle } = usePull({ isOpen, close: pullAway, height, rest, up })

  const [arrival] = useState(() => new Animated.Value(0))
  const isStill = useLessMotion()
  useEffect(() => {
    const easing = isStill ? atOnce : gently
    const move = Animated.timing(arrival, { toValue: isOpen ? 1 : 0, duration: 250, easing, useNativeDriver })
    move.start(({ finished }) => finished && !isOpen && latest.current.onGone())
    return () => move.stop()
  }, [arrival, isStill, isOpen])

  const isSettled = useSettled(isOpen)
  const translateY = Animated.add(arrival.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }), offset)
  const dialog = useDialogFocus()
  return (
    // No keyboard lifts its bar out of reach, under the phone's own.
    <KeyboardRoom hasBar style={[styles.stand, { paddingTop: edge }]}>
      {!isBeside && (
        // For fingers only: others have the back button, and a way out in the content.
        <Animated.View
          style={[styles.shade, { opacity: arrival }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={() => isSettled && close()}
        />
      )}
      <Animated.View
        {...(isBeside ? { role: 'region' } : { ref: dialog, role: 'dialog', 'aria-modal': true })}
        aria-label={label}
        onLayout={measure}
        onAccessibilityEscape={close}
        style={[
          styles.sheet,
          isFitted ? { maxHeight: most } : { height: most },
          { backgroundColor: ground, paddingBottom: hidden, transform: [{ translateY }] },
          // The second tap of the pair that opened or closed it is meant for nothing.
          !isSettled && styles.untouched,
        ]}
      >
        <View {...handlers} {...grasp}>
          {rest !== undefined && (
            <Grip aria-label={t(isUp ? 'screen:form:ReadLess' : 'screen:form:ReadMore')} onPress={toggle} />
          )}
          {bar ?? (rest === undefined && <Grip aria-label={t('screen:form:Close')} onPress={close} />)}
        </View>
        <FieldScope>
          <HasArrived value={isSettled}>{children}</HasArrived>
        </FieldScope>
      </Animated.View>
    </KeyboardRoom>
  )
}

const gently = Easing.out(Easing.cubic)
/** Nothing moves, but what is left of the sheet takes the second tap of the pair that closed it. */
const atOnce = () => 1

const styles = StyleSheet.create({
  room: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  stand: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  shade: { position: 'absolute', inset: 0, backgroundColor: COLORS.VIDEO_SHADE },
  sheet: { flexShrink: 1, overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  untouched: { pointerEvents: 'none' },
})
