import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { squareSide } from '../../components/live/cards/LiveSessionCard.tsx'
import { coverRadius } from '../../components/live/cards/LiveSessionCover.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** A strip of shows that is on its way. */
export const StripSkeleton = () => {
  const side = squareSide(useWindowDimensions().width)
  return (
    <View style={styles.strip}>
      <View style={styles.title}>
        <Skeleton width={120} height={20} />
      </View>
      <View style={styles.cards}>
        {[1, 2, 3].map(place => (
          <Skeleton key={place} width={side} height={side} radius={coverRadius} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { paddingTop: BASE / 2, paddingBottom: BASE, paddingHorizontal: BASE, overflow: 'hidden' },
  title: { height: 44, justifyContent: 'center' },
  cards: { flexDirection: 'row', gap: BASE / 2 },
})
