import { useImperativeHandle, useRef, useState } from 'react'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { useBottomRoom } from '../hooks/useBottomRoom.ts'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { Overlay } from './Overlay.tsx'

const { COLORS } = materialTheme

export interface ActionSheetHandle {
  readonly show: () => void
}
interface Props {
  ref?: React.Ref<ActionSheetHandle>
  title?: string
  /** What is chosen, where no title says it. */
  'aria-label'?: string
  options: readonly Option[]
}
interface Option {
  readonly label: string
  readonly onPress: () => void
  /** It takes something away for good. */
  readonly isRemoval?: boolean
}

/** A few things to choose from and a way out below them; it rises over everything when its `show` is called. */
export const ActionSheet = ({ ref, title, 'aria-label': label = title, options }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [height, setHeight] = useState(1000)
  const chosen = useRef<() => void>(undefined)
  const room = useBottomRoom(BASE / 2)
  useImperativeHandle(ref, () => ({ show: () => setIsOpen(true) }), [])

  const close = (then?: () => void) => {
    if (!isOpen) return
    chosen.current = then
    setIsOpen(false)
  }
  const act = () => {
    chosen.current?.()
    chosen.current = undefined
  }

  const option = (label: string, isRed = false, then?: () => void) => (
    <Tap key={label} style={styles.option} pressedStyle={styles.pressed} onPress={() => close(then)}>
      <AppText center size={16} bold={!then} color={isRed ? COLORS.URGENT : COLORS.BLACK}>
        {label}
      </AppText>
    </Tap>
  )
  return (
    <Overlay aria-label={label} isOpen={isOpen} close={close} onGone={act}>
      {arrival => (
        <Animated.View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[
            styles.sheet,
            room,
            { transform: [{ translateY: arrival.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] },
          ]}
        >
          {title && (
            <AppText role="heading" center muted size={13} style={styles.title}>
              {title}
            </AppText>
          )}
          <ScrollView style={styles.options}>
            {options.map(({ label, isRemoval, onPress }) => option(label, isRemoval, onPress))}
          </ScrollView>
          <View style={styles.line} />
          {option(t('screen:form:Cancel'), !options.some(({ isRemoval }) => isRemoval))}
        </Animated.View>
      )}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: 'auto',
    maxHeight: '80%',
    paddingTop: BASE / 2,
    borderTopLeftRadius: BASE,
    borderTopRightRadius: BASE,
    backgroundColor: COLORS.WHITE,
  },
  title: { paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  options: { flexGrow: 0, flexShrink: 1 },
  option: { minHeight: 52, paddingHorizontal: BASE, paddingVertical: BASE / 2, justifyContent: 'center' },
  pressed: { backgroundColor: COLORS.SECONDARY_EXTRA_LIGHT },
  line: { height: 1, marginHorizontal: BASE, marginVertical: BASE / 4, backgroundColor: COLORS.BORDER_COLOR },
})
