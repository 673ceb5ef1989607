import { Children, useMemo, useState } from 'react'
import { Animated, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useNativeDriver } from '../../../device/platform'
import { BASE } from '../theme.ts'
import { snapped, snapping } from './snap.ts'

const small = 0.9
const driver = { useNativeDriver }

interface Props {
  ref: React.Ref<React.ComponentRef<typeof ScrollView>>
  /** How wide a card is, with the room beside it. */
  side: number
  /** Called while somebody leafs, with how many cards they are past the first. */
  onMove: (progress: number) => void
  children: React.ReactElement[]
}

/** One card in the middle of the screen, its smaller neighbours at the edges. */
export const CardCarousel = ({ ref, side, onMove, children }: Props) => {
  const { width } = useWindowDimensions()
  const isStill = useLessMotion()
  const [scroll] = useState(() => new Animated.Value(0))
  const follow = useMemo(
    () =>
      Animated.event<{ contentOffset: { x: number } }>([{ nativeEvent: { contentOffset: { x: scroll } } }], {
        ...driver,
        listener: ({ nativeEvent }) => onMove(nativeEvent.contentOffset.x / side),
      }),
    [onMove, scroll, side],
  )
  return (
    <Animated.ScrollView
      ref={ref}
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={side}
      disableIntervalMomentum
      scrollEventThrottle={16}
      onScroll={follow}
      style={snapping}
      contentContainerStyle={{ paddingHorizontal: (width - side) / 2 }}
    >
      {Children.map(children, (card, place) => {
        const scale = scroll.interpolate({
          inputRange: [place - 1, place, place + 1].map(at => at * side),
          outputRange: [small, 1, small],
          extrapolate: 'clamp',
        })
        return (
          <View style={[{ width: side }, snapped]}>
            <Animated.View style={[styles.card, isStill ? styles.apart : { transform: [{ scale }] }]}>
              {card}
            </Animated.View>
          </View>
        )
      })}
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({ card: { flex: 1 }, apart: { marginHorizontal: BASE / 4 } })
