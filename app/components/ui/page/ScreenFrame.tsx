import { use } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { KeyboardRoom } from '../../../device/input/KeyboardRoom'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { BASE, materialTheme } from '../theme.ts'
import { Header, type HeaderProps } from './Header.tsx'

const { COLORS } = materialTheme

interface Props extends HeaderProps {
  /** What scrolls; with `fixed` the screen brings its own list. */
  children?: React.ReactNode
  fixed?: boolean
  /** Stays at the bottom, above the edge of the phone. */
  footer?: React.ReactNode
  footerGround?: string
  /** A line above it, for what scrolls beneath. */
  hasFooterLine?: boolean
  /** The navigator has drawn one. */
  isBelowHeader?: boolean
  contentStyle?: StyleProp<ViewStyle>
  /** The colour of the whole screen. */
  ground?: string
  /** More for what scrolls. */
  scroll?: React.ComponentProps<typeof KeyboardScroll>
}

/** The frame of a full screen: header, content that scrolls, and room for the phone's own edges. */
export const ScreenFrame = ({ children, fixed = false, footer, ground, contentStyle, scroll, ...props }: Props) => {
  const { footerGround, hasFooterLine, isBelowHeader = false, ...header } = props
  const edge = use(SafeAreaInsetsContext)?.bottom ?? 0
  const room = { paddingBottom: Math.max(edge, BASE) }
  const Screen = fixed ? KeyboardRoom : View

  return (
    <Screen
      {...(fixed && { edge: Math.max(0, edge - BASE / 2) })}
      style={[styles.screen, ground && { backgroundColor: ground }]}
    >
      {!isBelowHeader && <Header {...header} />}
      {fixed ? (
        <View style={[styles.fill, contentStyle]}>{children}</View>
      ) : (
        <KeyboardScroll
          {...scroll}
          keyboardShouldPersistTaps="handled"
          style={styles.fill}
          contentContainerStyle={[styles.content, !footer && room, contentStyle]}
        >
          {children}
        </KeyboardScroll>
      )}
      {footer && (
        <View
          style={[
            styles.footer,
            hasFooterLine && styles.line,
            footerGround && { paddingTop: BASE, backgroundColor: footerGround },
            room,
          ]}
        >
          {footer}
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: BASE, paddingTop: BASE / 2 },
  footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
  line: { borderTopWidth: 1, borderTopColor: COLORS.BORDER_COLOR },
})
