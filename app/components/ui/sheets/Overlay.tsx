import { createContext, use, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { Animated, Easing, Modal, StyleSheet } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useBackToClose } from '../../../device/input/backButton'
import { useNativeDriver } from '../../../device/platform'
import { usePresented } from '../../../device/presented'
import { HasArrived } from '../form/useAutoFocus.ts'
import { FieldScope } from '../form/wrongFields.tsx'
import { useSettled } from '../hooks/useSettled.ts'
import { materialTheme } from '../theme.ts'
import { useCloseOnLeave } from './useCloseOnLeave.ts'

interface Props {
  'aria-label'?: string
  isOpen: boolean
  /** Asked for by the back button, and by a tap beside the content. */
  close: () => void
  /** Once nothing of it is left. */
  onGone?: () => void
  /** The content moves as it likes by how far it has arrived, from 0 to 1. */
  children: (arrival: Animated.Value) => React.ReactNode
}

/** The overlay in which another one is drawn. */
const Around = createContext<{ readonly isOpen: boolean; readonly self?: object }>({ isOpen: true })

/** Lies over everything and dims it: what sheets and dialogs stand on. */
export const Overlay = ({ 'aria-label': label, isOpen, close, onGone, children }: Props) => {
  const [stage, setStage] = useState<'away' | 'coming' | 'shown'>('away')
  const [arrival] = useState(() => new Animated.Value(0))
  const isStill = useLessMotion()
  const easing = isStill ? atOnce : gently
  useBackToClose(isOpen, close)
  if (isOpen && stage === 'away') setStage('coming')

  const around = use(Around)
  const { self, isVisible, isThere, isCovered, onDismiss } = usePresented({
    isWanted: stage !== 'away',
    hasCome: stage === 'shown',
    around: around.self,
  })
  useCloseOnLeave({ isOpen, isCovered, close })
  const closeToo = useEffectEvent(() => close())
  useEffect(() => {
    if (isOpen && !around.isOpen) closeToo()
  }, [isOpen, around.isOpen])
  const isSettled = useSettled(stage === 'shown')
  const wasThere = useRef(false)
  const tellGone = useEffectEvent(() => onGone?.())
  useEffect(() => {
    if (wasThere.current && !isThere) tellGone()
    wasThere.current = isThere
  }, [isThere])
  useEffect(() => {
    // Nobody would see it move before the system shows it.
    if (stage === 'away' || (stage === 'coming' && isOpen)) return
    const move = Animated.timing(arrival, { toValue: isOpen ? 1 : 0, duration: 250, easing, useNativeDriver })
    move.start(({ finished }) => {
      if (finished && !isOpen) setStage('away')
    })
    return () => move.stop()
  }, [arrival, easing, isOpen, stage])

  const inner = useMemo(() => ({ isOpen, self }), [isOpen, self])
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isVisible}
      aria-label={label}
      onShow={() => setStage('shown')}
      onRequestClose={() => close()}
      onDismiss={onDismiss}
    >
      {/* For fingers only: others have the back button, and a way out in the content. */}
      <Animated.View
        style={[styles.shade, { opacity: arrival }]}
        onStartShouldSetResponder={() => true}
        // The second tap of the pair that opened it closes nothing.
        onResponderRelease={() => isSettled && close()}
      />
      {(isOpen || !isStill || isCovered) && (
        <Around value={inner}>
          <FieldScope>
            <HasArrived value={isSettled}>{children(arrival)}</HasArrived>
          </FieldScope>
        </Around>
      )}
    </Modal>
  )
}

const gently = Easing.out(Easing.cubic)
/** Nothing moves, but what is left of the overlay takes the second tap of the pair that closed it. */
const atOnce = () => 1

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, backgroundColor: materialTheme.COLORS.DIMMED },
})
