/*
 * Draws a round placeholder beside four bars, about where a booking card has its avatar and its
 * lines. It takes no props and reads no state, so it can stand in before anything is known of the
 * order.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** Keeps the room of an order that is on its way. */
export const BookingCardSkeleton = () => (
  <View style={styles.card}>
    <Skeleton round height={72} />
    <View style={styles.texts}>
      <Skeleton width="60%" height={20} />
      <Skeleton width="45%" />
      <Skeleton width="80%" />
      <Skeleton width="35%" height={12} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: BASE * 0.75, paddingHorizontal: BASE * 2, paddingVertical: BASE * 1.125 },
  texts: { flex: 1, gap: BASE / 2 },
})
