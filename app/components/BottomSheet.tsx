import { use, useCallback, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Easing, Modal, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useBackToClose } from '../device/backButton'
import { useDragDown } from '../device/dragDown'
import { KeyboardRoom } from '../device/KeyboardRoom'
import { isAndroid, useNativeDriver } from '../device/platform'
import { useLessMotion } from '../device/useLessMotion.ts'
import { kitColors } from './theme.ts'

export interface BottomSheetHandle {
  readonly open: () => void
  /** `before` runs just before the sheet closes, unless it does so already. */
  readonly close: (before?: () => void) => void
}
interface Props {
  ref?: React.Ref<BottomSheetHandle>
  'aria-label': string
  /** Its distance from the top of the screen. */
  top: number
  /** What it is pulled down by. */
  bar: React.ReactNode
  children: React.ReactNode
  /** However it was closed, once it is gone. */
  onClose?: () => void
}

/** A tall sheet over everything; its content is made anew each time it opens. */
export const BottomSheet = ({ ref, 'aria-label': label, top, bar, children, onClose }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [isShown, setIsShown] = useState(false)
  const stage = useRef<'open' | 'closing' | 'closed'>('closed')
  const [risen] = useState(() => new Animated.Value(0))
  const { height } = useWindowDimensions()
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  const duration = useLessMotion() ? 0 : 250

  const slide = (toValue: 0 | 1) => Animated.timing(risen, { toValue, duration, easing, useNativeDriver })
  const end = () => {
    if (stage.current === 'closed') return
    stage.current = 'closed'
    onClose?.()
  }
  const close = (before?: () => void) => {
    if (stage.current !== 'open') return
    stage.current = 'closing'
    before?.()
    setIsOpen(false)
    slide(0).start(({ finished }) => {
      if (!finished) return
      setIsShown(false)
      // An iPhone opens nothing else until the sheet is gone; it tells when.
      if (isAndroid) end()
    })
  }
  const self = useRef<BottomSheetHandle>(null)
  const { offset, handlers } = useDragDown(useCallback(() => self.current?.close(), []))
  const open = () => {
    if (stage.current === 'open') return
    end()
    stage.current = 'open'
    offset.setValue(0)
    setIsOpen(true)
    if (isShown) slide(1).start()
    else setIsShown(true)
  }
  useImperativeHandle(self, () => ({ open, close }))
  useImperativeHandle(ref, () => ({ open, close }))
  useBackToClose(isOpen, close)
  const leave = useEffectEvent(end)
  useEffect(() => () => leave(), [])

  const away = Animated.add(risen.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }), offset)
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      aria-label={label}
      onShow={() => slide(1).start()}
      onRequestClose={() => close()}
      onDismiss={end}
    >
      <Animated.View style={[styles.shade, { opacity: risen }]} />
      {/* For fingers only: others have the bar and the back button. */}
      <View
        style={{ height: Math.max(top, edge) }}
        onStartShouldSetResponder={() => true}
        onResponderRelease={() => close()}
      />
      <Animated.View style={[styles.sheet, { transform: [{ translateY: away }] }]}>
        <View {...handlers}>{bar}</View>
        <KeyboardRoom style={styles.fill}>{children}</KeyboardRoom>
      </Animated.View>
    </Modal>
  )
}

const easing = Easing.out(Easing.cubic)

const radius = 12
const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: kitColors.WHITE,
  },
})
