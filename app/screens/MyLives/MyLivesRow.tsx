import { StyleSheet, View } from 'react-native'
import { coverRadius } from '../../components/live/cards/LiveSessionCover.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** Keeps the room of two shows. */
export const MyLivesRow = () => (
  <View style={styles.row}>
    {[0, 1].map(place => (
      <View key={place} style={styles.card}>
        <Skeleton height={240} radius={coverRadius} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  card: { flex: 1, padding: BASE / 2 },
})
