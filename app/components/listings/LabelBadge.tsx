/*
 * Draws a short text on a coloured tag. With an onPress it can be tapped; without one it is a
 * plain view that lets touches through.
 */
import { StyleSheet, View } from 'react-native'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  text: string
  onPress?: () => void
  /** For paying later. */
  isKlarnaBadge?: boolean
}

/** A small tag; some lead to others of their kind. */
export const LabelBadge = ({ text, onPress, isKlarnaBadge = false }: Props) => {
  // In a style array the later entry wins, so the second background replaces the first, and
  // `false` is skipped.
  const style = [styles.badge, isKlarnaBadge && styles.klarna]
  const words = (
    <AppText bold size={10} color={COLORS.TRUE_BLACK}>
      {text}
    </AppText>
  )
  return onPress ? (
    <Tap reach={4} style={style} onPress={onPress}>
      {words}
    </Tap>
  ) : (
    <View style={[style, styles.still]}>{words}</View>
  )
}

const styles = StyleSheet.create({
  badge: {
    margin: 4,
    marginLeft: 0,
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: COLORS.SECONDARY,
  },
  klarna: { backgroundColor: COLORS.KLARNA },
  // What lies beneath takes the tap.
  still: { pointerEvents: 'none' },
})
