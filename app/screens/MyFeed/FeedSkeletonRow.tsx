import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { cellGap, cellHeight, useCellWidth } from './cellSizes.ts'

/** Keeps the room of two plants. */
export const FeedSkeletonRow = () => {
  const width = useCellWidth()
  return (
    <View style={styles.row}>
      <Skeleton width={width} height={cellHeight} radius={0} />
      <Skeleton width={width} height={cellHeight} radius={0} />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: cellGap, marginBottom: cellGap } })
