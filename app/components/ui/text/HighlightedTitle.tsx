import { StyleSheet, View } from 'react-native'
import { useIsNarrow } from '../hooks/useIsNarrow.ts'
import { BASE, materialTheme } from '../theme.ts'
import { AppText, type AppTextProps } from './AppText.tsx'

const { COLORS } = materialTheme

/** The title of a page, over the stroke of a marker. */
export const HighlightedTitle = (props: AppTextProps) => (
  <View style={styles.row}>
    <View style={styles.title}>
      <View style={styles.stroke} />
      <AppText bold role="heading" aria-level={1} size={useIsNarrow() ? 22 : 28} color={COLORS.TRUE_BLACK} {...props} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  title: { flexShrink: 1, paddingHorizontal: 2, marginBottom: BASE / 2 },
  stroke: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // Half of the last line.
    height: 20,
    backgroundColor: COLORS.SECONDARY,
    transform: [{ rotate: '-2deg' }],
  },
})
