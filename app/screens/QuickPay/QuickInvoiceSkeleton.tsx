import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** Keeps the room of an invoice that is on its way. */
export const QuickInvoiceSkeleton = () => (
  <View style={styles.row}>
    <Skeleton round height={48} />
    <View style={styles.texts}>
      <Skeleton width="80%" height={18} />
      <Skeleton width="60%" />
      <Skeleton width="35%" height={12} />
    </View>
    <Skeleton width={80} height={44} radius={22} />
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE * 0.75,
    paddingHorizontal: BASE,
    paddingVertical: BASE * 0.75,
  },
  texts: { flex: 1, gap: BASE / 2 },
})
