import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { photoHeight } from './MyListingCard.tsx'
import { Column, Half } from './places.tsx'

/** Keeps the room of a plant that is on its way. */
export const CardSkeleton = () => (
  <View style={styles.card}>
    <Skeleton height={photoHeight} />
    <Skeleton height={20} width="90%" />
    <Skeleton height={20} width="50%" />
  </View>
)

/** Keeps the room of a heading and the plants below it. */
export const StripSkeleton = () => (
  <>
    <Skeleton height={21} width={150} style={styles.heading} />
    <View style={[styles.row, styles.strip]}>
      <Half>
        <CardSkeleton />
      </Half>
      <Half>
        <CardSkeleton />
      </Half>
    </View>
  </>
)

export const PairSkeleton = () => (
  <View style={styles.row}>
    {[0, 1].map(index => (
      <Half key={index}>
        <Column index={index}>
          <CardSkeleton />
        </Column>
      </Half>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: { paddingRight: BASE / 2, paddingBottom: BASE, gap: 9 },
  row: { flexDirection: 'row' },
  strip: { paddingLeft: BASE, overflow: 'hidden' },
  heading: { marginHorizontal: BASE, marginVertical: BASE / 2 + 4 },
})
