import { StyleSheet, View } from 'react-native'
import { ListingCardSkeleton } from './ListingCardSkeleton.tsx'

/** Keeps the room of a row of the `ListingGrid`. */
export const ListingSkeletonRow = () => (
  <View style={styles.row}>
    <ListingCardSkeleton layout="column" />
    <ListingCardSkeleton layout="column" />
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } })
