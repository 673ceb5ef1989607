import { use, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Modal, ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useBackToClose } from '../device/backButton'
import { isAndroid, useNativeDriver } from '../device/platform'
import { useLessMotion } from '../device/useLessMotion.ts'
import { t } from '../i18n/t.ts'
import { AppText } from './AppText.tsx'
import { Tap } from './Tap.tsx'
import { BASE, kitColors, materialTheme } from './theme.ts'

const { COLORS } = materialTheme

export interface ActionSheetHandle {
  readonly show: () => void
}
interface Props {
  ref?: React.Ref<ActionSheetHandle>
  title?: string
  /** What is chosen, where no title says it. */
  'aria-label'?: string
  options: readonly { readonly label: string; readonly onPress: () => void }[]
}

/** A few things to choose from and a way out below them; it rises over everything when its `show` is called. */
export const ActionSheet = ({ ref, title, 'aria-label': label = title, options }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [isShown, setIsShown] = useState(false)
  const [risen] = useState(() => new Animated.Value(0))
  const [height, setHeight] = useState(1000)
  const chosen = useRef<() => void>(undefined)
  const duration = useLessMotion() ? 0 : 200
  const edge = use(SafeAreaInsetsContext)?.bottom ?? 0

  const slide = (toValue: 0 | 1) => Animated.timing(risen, { toValue, duration, useNativeDriver })
  const show = () => {
    setIsOpen(true)
    setIsShown(true)
  }
  const act = () => {
    chosen.current?.()
    chosen.current = undefined
  }
  const close = (then?: () => void) => {
    if (!isOpen) return
    chosen.current = then
    setIsOpen(false)
    slide(0).start(() => {
      setIsShown(false)
      // An iPhone opens nothing else until the sheet is gone; it tells when.
      if (isAndroid) act()
    })
  }
  useImperativeHandle(ref, () => ({ show }), [])
  useBackToClose(isOpen, close)

  const option = (label: string, then?: () => void) => (
    <Tap key={label} style={styles.option} pressedStyle={styles.pressed} onPress={() => close(then)}>
      <AppText center size={16} bold={!then} color={then ? COLORS.BLACK : COLORS.URGENT}>
        {label}
      </AppText>
    </Tap>
  )
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      aria-label={label}
      onShow={() => slide(1).start()}
      onRequestClose={() => close()}
      onDismiss={act}
    >
      <Animated.View style={[styles.shade, { opacity: risen }]} />
      {/* For fingers only: others have the way out and the back button. */}
      <View style={styles.fill} onStartShouldSetResponder={() => true} onResponderRelease={() => close()} />
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.sheet,
          { paddingBottom: Math.max(edge, BASE / 2) },
          { transform: [{ translateY: risen.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] },
        ]}
      >
        {title && (
          <AppText role="heading" center muted size={13} style={styles.title}>
            {title}
          </AppText>
        )}
        <ScrollView style={styles.options}>{options.map(({ label, onPress }) => option(label, onPress))}</ScrollView>
        <View style={styles.line} />
        {option(t('screen:form:Cancel'))}
      </Animated.View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    maxHeight: '80%',
    paddingTop: BASE / 2,
    borderTopLeftRadius: BASE,
    borderTopRightRadius: BASE,
    backgroundColor: kitColors.WHITE,
  },
  title: { paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  options: { flexGrow: 0, flexShrink: 1 },
  option: { minHeight: 52, paddingHorizontal: BASE, paddingVertical: BASE / 2, justifyContent: 'center' },
  pressed: { backgroundColor: COLORS.SECONDARY_EXTRA_LIGHT },
  line: { height: 1, marginHorizontal: BASE, marginVertical: BASE / 4, backgroundColor: COLORS.BORDER_COLOR },
})
