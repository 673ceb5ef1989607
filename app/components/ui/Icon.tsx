import { useEffect, useState } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'
import { type IconFamily, type IconSource, loadedIcons, loadIcons } from './iconFamilies.ts'
import { materialTheme } from './theme.ts'

const { COLORS } = materialTheme

type Source = IconSource | { family?: IconFamily; name?: undefined } | { family?: undefined; name?: string }
export type IconProps = Source & Omit<TextProps, 'children'> & { size?: number; color?: string }

/** A picture without words: hidden from screen readers unless it is given a label. */
export const Icon = ({ family, name, ...rest }: IconProps) =>
  family && name ? <Glyph family={family} name={name} {...rest} /> : null

interface GlyphProps extends TextProps {
  family: IconFamily
  name: string
  size?: number
  color?: string
}

const Glyph = ({ family, name, size = 16, color = COLORS.ICON, style, ...rest }: GlyphProps) => {
  const [, redraw] = useState(false)
  const icons = loadedIcons(family)
  useEffect(() => {
    let isShown = true
    if (!icons) void loadIcons(family).then(() => isShown && redraw(true))
    return () => {
      isShown = false
    }
  }, [family, icons])

  const glyph = icons?.glyphs[name] ?? ''
  const isLabelled = Boolean(rest['aria-label'])
  return (
    <Text
      allowFontScaling={false}
      selectable={false}
      role={isLabelled ? 'img' : undefined}
      aria-hidden={!isLabelled}
      {...rest}
      // The room is taken before the font is there, so that nothing moves when it comes.
      style={[
        styles.glyph,
        { fontSize: size, lineHeight: size, minWidth: size, height: size, color },
        style,
        { fontFamily: icons?.fontFamily },
      ]}
    >
      {typeof glyph === 'number' ? String.fromCodePoint(glyph) : glyph}
    </Text>
  )
}

const styles = StyleSheet.create({ glyph: { textAlign: 'center', fontWeight: 'normal', fontStyle: 'normal' } })
