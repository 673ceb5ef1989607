import { StyleSheet, View } from 'react-native'
import { BASE, materialTheme } from '../ui/theme.ts'

/** Something to know before one chooses. */
export const Notice = ({ children }: { children: React.ReactNode }) => <View style={styles.notice}>{children}</View>

const styles = StyleSheet.create({
  notice: { padding: BASE * 0.75, borderRadius: 8, backgroundColor: materialTheme.COLORS.SECONDARY_LIGHT },
})
