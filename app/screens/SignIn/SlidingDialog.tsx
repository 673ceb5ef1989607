import { use } from 'react'
import { Animated, ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Above } from '../../components/ui/Above.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Overlay } from '../../components/ui/sheets/Overlay.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { KeyboardRoom } from '../../device/input/KeyboardRoom'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  'aria-label': string
  isVisible: boolean
  close: () => void
  children: React.ReactNode
}

/** Comes in from the right and leaves to the left. */
export const SlidingDialog = ({ 'aria-label': label, isVisible, close, children }: Props) => {
  const { width } = useWindowDimensions()
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  const away = isVisible ? width : -width

  return (
    <Overlay aria-label={label} isOpen={isVisible} close={close}>
      {arrival => (
        <KeyboardRoom pointerEvents="box-none" style={[styles.room, { paddingTop: Math.max(edge, BASE) }]}>
          <Animated.View
            style={[
              styles.dialog,
              { transform: [{ translateX: arrival.interpolate({ inputRange: [0, 1], outputRange: [away, 0] }) }] },
            ]}
          >
            <Above style={styles.bar}>
              <Tap aria-label={t('screen:form:Close')} style={styles.close} onPress={close}>
                <Icon family="AntDesign" name="close" size={20} />
              </Tap>
            </Above>
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
              {children}
            </ScrollView>
          </Animated.View>
        </KeyboardRoom>
      )}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1, padding: BASE, justifyContent: 'center' },
  dialog: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    borderRadius: 1.25 * BASE,
    backgroundColor: COLORS.WHITE,
  },
  content: { padding: 1.5 * BASE },
  bar: { padding: BASE / 4, alignItems: 'flex-end' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
