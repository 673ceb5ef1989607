/*
 * Animates a fixed number of leaves with one shared progress value, from the middle above the page
 * to places spread over it. Every path, turn, size and colour is computed from the leaf's index,
 * so a new render puts the leaves in the same places. The layer lets touches through to what lies
 * around it.
 */
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { usePlayedOnce } from '../../components/ui/hooks/usePlayedOnce.ts'
import { greens } from '../../components/ui/pictures/greens.ts'
import { LeafMark } from '../../components/ui/pictures/LeafMark.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

/**
 * Colour and size both repeat every four leaves, so each colour has one size: 16, 22, 28 and 34 in
 * this order. A fifth colour would end that pairing.
 */
const colors = [greens.deep, greens.soft, greens.pale, materialTheme.COLORS.SECONDARY_EXTRA_LIGHT]
const count = 22
/** Scattered, and the same each time. */
const share = (place: number, step: number) => (place * step) % 1

/** Leaves that are thrown from above and come to rest all over the page. */
export const FallingLeaves = () => {
  const progress = usePlayedOnce(2200)
  const { width, height } = useWindowDimensions()
  return (
    <View aria-hidden style={styles.all}>
      {Array.from({ length: count }, (_, place) => {
        // Leaf 3 ends at 3 * 0.7549 = 2.2647, so 0.2647 of the width, and 3 * 0.5698 = 1.7094, so
        // 0.7094 of the height.
        const end = { x: width * share(place, 0.7549), y: height * share(place, 0.5698) }
        const between = (from: number, to: number) =>
          progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] })
        // Leaf 0 does not turn at all, while leaf 21 turns by 2037 degrees, more than five times
        // round.
        const turn = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${place * 97}deg`] })
        return (
          <Animated.View
            key={place}
            style={[
              styles.leaf,
              {
                transform: [
                  { translateX: between(width / 2, end.x) },
                  { translateY: between(-40 - place * 12, end.y) },
                  { rotate: turn },
                ],
              },
            ]}
          >
            <LeafMark size={16 + (place % 4) * 6} color={colors[place % colors.length]} />
          </Animated.View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  all: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  leaf: { position: 'absolute', opacity: 0.5 },
})
