/*
 * Stands in for a booking page with the logo and a column of blocks whose heights and widths are
 * set here, not measured. It takes no props and reads no store, so it can be drawn before anything
 * of the order is known.
 */
import { StyleSheet, View } from 'react-native'
import { WordmarkLogo } from '../../components/ui/pictures/WordmarkLogo.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

export const BookingSkeleton = () => (
  <View style={styles.page}>
    <WordmarkLogo width={160} height={45} />
    <Skeleton width="80%" height={20} />
    <View style={styles.row}>
      <Skeleton width={80} />
      <Skeleton width={100} />
    </View>
    <Skeleton height={220} radius={12} />
    <Skeleton width="60%" style={styles.title} />
    <Skeleton height={140} />
  </View>
)

/**
 * The page centres its children, so the row and the title need an alignSelf of their own to reach
 * the edges.
 */
const styles = StyleSheet.create({
  page: { padding: BASE, gap: BASE, alignItems: 'center' },
  title: { alignSelf: 'flex-start' },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', paddingVertical: BASE },
})
