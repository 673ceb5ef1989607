import { StyleSheet } from 'react-native'
import { AppText, type AppTextProps } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { TRUE_BLACK, WHITE } = materialTheme.COLORS

/** Words over a moving picture, with a thin dark edge. */
export const VideoText = ({ color = WHITE, style, ...rest }: AppTextProps) => (
  <AppText color={color} {...rest} style={[styles.edged, style]} />
)

const styles = StyleSheet.create({
  edged: { textShadowColor: TRUE_BLACK, textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 2 },
})
