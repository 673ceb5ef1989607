import { use, useCallback, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { grasp } from '../../../device/input/grasp'
import { KeyboardRoom } from '../../../device/input/KeyboardRoom'
import { materialTheme } from '../theme.ts'
import { Overlay } from './Overlay.tsx'
import { usePull } from './usePull.ts'

const { COLORS } = materialTheme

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
  /** No taller than its content. */
  isFitted?: boolean
  /** Its colour. */
  ground?: string
  /** What it is pulled down by. */
  bar: React.ReactNode
  children: React.ReactNode
  /** However it was closed, once it is gone. */
  onClose?: () => void
}

/** A tall sheet over everything; its content is made anew each time it opens. */
export const BottomSheet = ({ ref, 'aria-label': label, top, isFitted = false, ground, ...props }: Props) => {
  const { bar, children, onClose } = props
  const [isOpen, setIsOpen] = useState(false)
  const stage = useRef<'open' | 'closing' | 'closed'>('closed')
  const { height } = useWindowDimensions()
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  const marginTop = Math.max(0, top - edge)
  const size = isFitted ? { marginTop: 'auto' as const, maxHeight: height - edge - marginTop } : { flex: 1, marginTop }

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
  }
  const self = useRef<BottomSheetHandle>(null)
  const pullAway = useCallback(() => self.current?.close(), [])
  const { offset, handlers } = usePull({ isOpen, close: pullAway, height })
  const open = () => {
    if (stage.current === 'open') return
    end()
    stage.current = 'open'
    offset.setValue(0)
    setIsOpen(true)
  }
  useImperativeHandle(self, () => ({ open, close }))
  useImperativeHandle(ref, () => ({ open, close }))
  const leave = useEffectEvent(end)
  useEffect(() => () => leave(), [])

  return (
    <Overlay aria-label={label} isOpen={isOpen} close={close} onGone={end}>
      {arrival => {
        const away = Animated.add(arrival.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }), offset)
        return (
          // It measures itself against the whole screen. No keyboard lifts the bar out of reach, under the phone's own.
          <KeyboardRoom style={[styles.room, { paddingTop: edge }]}>
            <Animated.View
              style={[styles.sheet, size, ground && { backgroundColor: ground }, { transform: [{ translateY: away }] }]}
            >
              <View {...handlers} {...grasp}>
                {bar}
              </View>
              {children}
            </Animated.View>
          </KeyboardRoom>
        )
      }}
    </Overlay>
  )
}

const radius = 12
const styles = StyleSheet.create({
  room: { flex: 1, pointerEvents: 'box-none' },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: COLORS.WHITE,
  },
})
