import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import { Half } from './Half.tsx'
import { photoHeight } from './MyListingCard.tsx'

/** Keeps the room of a plant that is on its way. */
export const CardSkeleton = () => (
  <Half>
    <View style={styles.card}>
      <Skeleton height={photoHeight} />
      <Skeleton height={20} width="90%" />
      <Skeleton height={20} width="50%" />
    </View>
  </Half>
)

export const PairSkeleton = () => (
  <View style={styles.pair}>
    <CardSkeleton />
    <CardSkeleton />
  </View>
)

/** Keeps the room of a heading and the plants below it. */
export const StripSkeleton = () => (
  <>
    <Skeleton height={21} width={150} style={styles.heading} />
    <PairSkeleton />
  </>
)

const styles = StyleSheet.create({
  card: { paddingRight: BASE / 2, gap: 9 },
  pair: { flexDirection: 'row', paddingLeft: BASE, paddingBottom: BASE, overflow: 'hidden' },
  heading: { marginHorizontal: BASE, marginVertical: BASE / 2 + 4 },
})
