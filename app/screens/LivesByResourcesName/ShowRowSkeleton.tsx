import { StyleSheet, View } from 'react-native'
import { coverRadius } from '../../components/live/cards/LiveSessionCover.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** Keeps the room of one show. */
export const ShowRowSkeleton = () => (
  <View style={styles.row}>
    <Skeleton width="32%" height={150} radius={coverRadius} />
    <View style={styles.words}>
      <Skeleton width={100} height={16} />
      <Skeleton height={20} />
      <Skeleton width="60%" />
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BASE, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  words: { flex: 1, gap: BASE / 2 },
})
