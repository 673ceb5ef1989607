import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, Easing, Modal, StyleSheet } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useBackToClose } from '../../../device/input/backButton'
import { isAndroid, useNativeDriver } from '../../../device/platform'
import { HasArrived } from '../form/useAutoFocus.ts'
import { useSettled } from '../hooks/useSettled.ts'
import { materialTheme } from '../theme.ts'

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

/** Lies over everything and dims it: what sheets and dialogs stand on. */
export const Overlay = ({ 'aria-label': label, isOpen, close, onGone, children }: Props) => {
  const [stage, setStage] = useState<'away' | 'coming' | 'shown'>('away')
  const [arrival] = useState(() => new Animated.Value(0))
  const isStill = useLessMotion()
  const easing = isStill ? atOnce : gently
  useBackToClose(isOpen, close)
  useCloseOnLeave(isOpen, close)
  if (isOpen && stage === 'away') setStage('coming')

  const isShown = stage !== 'away'
  const isSettled = useSettled(stage === 'shown')
  const wasShown = useRef(false)
  const tellGone = useEffectEvent(() => onGone?.())
  useEffect(() => {
    // An iPhone opens nothing else until the overlay is gone; it tells when.
    if (isAndroid && wasShown.current && !isShown) tellGone()
    wasShown.current = isShown
  }, [isShown])
  useEffect(() => {
    // Nobody would see it move before the system shows it.
    if (stage === 'away' || (stage === 'coming' && isOpen)) return
    const move = Animated.timing(arrival, { toValue: isOpen ? 1 : 0, duration: 250, easing, useNativeDriver })
    move.start(({ finished }) => {
      if (finished && !isOpen) setStage('away')
    })
    return () => move.stop()
  }, [arrival, easing, isOpen, stage])

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      aria-label={label}
      onShow={() => setStage('shown')}
      onRequestClose={() => close()}
      onDismiss={onGone}
    >
      {/* For fingers only: others have the back button, and a way out in the content. */}
      <Animated.View
        style={[styles.shade, { opacity: arrival }]}
        onStartShouldSetResponder={() => true}
        // The second tap of the pair that opened it closes nothing.
        onResponderRelease={() => isSettled && close()}
      />
      {(isOpen || !isStill) && <HasArrived value={isSettled}>{children(arrival)}</HasArrived>}
    </Modal>
  )
}

/** A link or a notification may open another screen: that would come up beneath. */
function useCloseOnLeave(isOpen: boolean, close: () => void) {
  const navigation = use(NavigationContext)
  const leave = useEffectEvent(() => close())
  useEffect(() => (isOpen ? navigation?.addListener('blur', () => leave()) : undefined), [isOpen, navigation])
}

const gently = Easing.out(Easing.cubic)
/** Nothing moves, but what is left of the overlay takes the second tap of the pair that closed it. */
const atOnce = () => 1

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, backgroundColor: materialTheme.COLORS.DIMMED },
})
