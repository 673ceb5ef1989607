import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../ui/Skeleton.tsx'
import { BASE, lineHeightOf, materialTheme } from '../ui/theme.ts'

/** In place of a `BookingBreakdown` whose price is on its way. */
export const BreakdownSkeleton = ({ lines = 3 }: { lines?: number }) => (
  <View aria-hidden>
    {Array.from({ length: lines }, (_, place) => (
      <Row key={place} />
    ))}
    <View style={styles.divider} />
    <Row isTotal />
  </View>
)

const Row = ({ isTotal = false }) => (
  <View style={[styles.row, { height: lineHeightOf(isTotal ? 16 : 14) + BASE / 2 }]}>
    <Skeleton width={110} height={14} />
    <Skeleton width={isTotal ? 64 : 52} height={14} />
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  divider: { height: 1, marginVertical: BASE / 2, backgroundColor: materialTheme.COLORS.BORDER_COLOR },
})
