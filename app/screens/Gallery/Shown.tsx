import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'

interface Props {
  /** The state that is shown. */
  as: string
  row?: boolean
  children: React.ReactNode
}

export const Shown = ({ as, row = false, children }: Props) => (
  <View style={styles.shown}>
    <AppText size={12} muted>
      {as}
    </AppText>
    <View style={row && styles.row}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  shown: { gap: BASE / 4, paddingVertical: BASE / 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE },
})
