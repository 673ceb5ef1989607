import { useEffect, useState } from 'react'
import { Animated, Modal, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Icon } from '../../components/Icon.tsx'
import { Tap } from '../../components/Tap.tsx'
import { BASE, kitColors } from '../../components/theme.ts'
import { useBackToClose } from '../../device/backButton'
import { KeyboardRoom } from '../../device/KeyboardRoom'
import { useNativeDriver } from '../../device/platform'
import { useLessMotion } from '../../device/useLessMotion.ts'
import { t } from '../../i18n/t.ts'

interface Props {
  'aria-label': string
  isVisible: boolean
  close: () => void
  children: React.ReactNode
}

/** Comes in from the right and leaves to the left. */
export const SlidingDialog = ({ 'aria-label': label, isVisible, close, children }: Props) => {
  const [isShown, setIsShown] = useState(isVisible)
  const [place] = useState(() => new Animated.Value(1))
  const { width } = useWindowDimensions()
  const duration = useLessMotion() ? 0 : 250
  useBackToClose(isVisible, close)
  if (isVisible && !isShown) setIsShown(true)

  useEffect(() => {
    if (!isShown) return
    if (isVisible) place.setValue(1)
    const move = Animated.timing(place, { toValue: isVisible ? 0 : -1, duration, useNativeDriver })
    move.start(({ finished }) => {
      if (finished && !isVisible) setIsShown(false)
    })
    return () => move.stop()
  }, [place, isVisible, isShown, duration])

  const opacity = place.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 0] })
  const translateX = place.interpolate({ inputRange: [-1, 1], outputRange: [-width, width] })
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      aria-label={label}
      onRequestClose={close}
    >
      <Animated.View style={[styles.shade, { opacity }]} />
      <KeyboardRoom style={styles.room}>
        {/* For fingers only: others have the cross and the back button. */}
        <View style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} onResponderRelease={close} />
        <Animated.View style={[styles.dialog, { transform: [{ translateX }] }]}>
          <Tap aria-label={t('screen:form:Close')} style={styles.close} onPress={close}>
            <Icon family="AntDesign" name="close" size={20} />
          </Tap>
          {children}
        </Animated.View>
      </KeyboardRoom>
    </Modal>
  )
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  room: { flex: 1, padding: BASE, justifyContent: 'center' },
  dialog: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    padding: 1.5 * BASE,
    borderRadius: 1.25 * BASE,
    backgroundColor: kitColors.WHITE,
  },
  close: {
    position: 'absolute',
    zIndex: 1,
    top: BASE / 4,
    right: BASE / 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
