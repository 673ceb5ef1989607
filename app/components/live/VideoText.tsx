import { StyleSheet } from 'react-native'
import { AppText, type AppTextProps } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { DARK_VEIL, TRUE_BLACK, WHITE } = materialTheme.COLORS

/** Words over a moving picture, with a thin dark edge. */
export const VideoText = ({ color = WHITE, style, ...rest }: AppTextProps) => (
  <AppText color={color} {...rest} style={[styles.edged, style]} />
)

/** What they stand on where there are many: white ones are lost on a white wall, whatever edge they have. */
export const videoGround = StyleSheet.create({
  words: { paddingHorizontal: 6, borderRadius: 8, backgroundColor: DARK_VEIL },
}).words

const styles = StyleSheet.create({
  edged: { textShadowColor: TRUE_BLACK, textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 2 },
})
