import { StyleSheet, Text, type TextProps } from 'react-native'
import { fontBold, fontRegular, fontSemiBold, lineHeightOf, materialTheme, textSizes } from '../theme.ts'

const { COLORS, SIZES } = materialTheme

const presets = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'p'] as const

export interface AppTextProps extends TextProps, Partial<Record<(typeof presets)[number], boolean>> {
  size?: number
  /** An empty colour means plain black. */
  color?: string
  muted?: boolean
  bold?: boolean
  semiBold?: boolean
  italic?: boolean
  underline?: boolean
  center?: boolean
  /** Of a heading: 1 for the title of a page, else 2. */
  'aria-level'?: number
}

/** The text of every screen. */
export const AppText = (props: AppTextProps) => {
  const { size, color = COLORS.BLACK, muted, bold, semiBold, italic, underline, center, style, ...rest } = props
  const { 'aria-live': live, 'aria-level': level = rest.role === 'heading' ? 2 : undefined } = rest
  const ink = muted ? COLORS.MUTED : color || COLORS.TRUE_BLACK
  const preset = presets.find(name => props[name]) ?? 'plain'
  const fontSize = StyleSheet.flatten(style)?.fontSize ?? size ?? textSizes[preset]

  return (
    <Text
      maxFontSizeMultiplier={SIZES.MAX_FONT_SIZE_MULTIPLIER}
      {...rest}
      aria-level={level}
      // React Native reads `aria-live` of views only.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      style={[
        { fontSize, lineHeight: lineHeightOf(fontSize), color: ink },
        center && styles.center,
        italic && styles.italic,
        underline && styles.underline,
        style,
        bold ? styles.bold : styles.regular,
        semiBold && styles.semiBold,
        (bold || semiBold) && !muted && { color: ink },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  regular: { fontFamily: fontRegular },
  // The families are as bold as they should be: a weight on top would be thickened a second time.
  bold: { fontFamily: fontBold, fontWeight: 'normal' },
  semiBold: { fontFamily: fontSemiBold, fontWeight: 'normal' },
  center: { textAlign: 'center' },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
})
