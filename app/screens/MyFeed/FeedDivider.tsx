import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

/** A line with words in its middle. */
export const FeedDivider = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <AppText muted center role="heading" style={styles.text}>
      {text}
    </AppText>
    <View style={styles.line} />
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24, paddingVertical: 24 },
  line: { flex: 1, height: 1, backgroundColor: materialTheme.COLORS.MUTED },
  text: { flexShrink: 1, paddingHorizontal: 12 },
})
