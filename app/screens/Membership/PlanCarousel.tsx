import { useIsFocused } from '@react-navigation/native'
import { Children, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { snapped, snapping } from '../../components/ui/lists/snap.ts'
import { BASE } from '../../components/ui/theme.ts'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import { useNativeDriver } from '../../device/platform'

/** How long the first card shows before the carousel moves on by itself. */
const firstLookMs = 1000
const small = 0.9
const driver = { useNativeDriver }

interface Props {
  /** The card to move on to, unless somebody has already done something here. */
  startAt: number
  isInUse: boolean
  children: React.ReactElement[]
}

/** One card in the middle of the screen, its smaller neighbours at the edges. */
export const PlanCarousel = ({ startAt, isInUse, children }: Props) => {
  const { width } = useWindowDimensions()
  const side = Math.min(width - 90, 340)
  const isStill = useLessMotion()
  const strip = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const [scroll] = useState(() => new Animated.Value(0))
  const offset = useRef(0)
  useEffect(() => {
    const listener = scroll.addListener(({ value }) => {
      offset.current = value
    })
    return () => scroll.removeListener(listener)
  }, [scroll])

  const isOpen = useIsFocused()
  const moveOn = useEffectEvent(() => {
    if (isInUse || offset.current > side / 2) return
    strip.current?.scrollTo({ x: startAt * side, animated: !isStill })
  })
  useEffect(() => {
    if (!isOpen) return
    const timer = setTimeout(() => moveOn(), firstLookMs)
    return () => clearTimeout(timer)
  }, [isOpen])

  return (
    <Animated.ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={side}
      disableIntervalMomentum
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scroll } } }], driver)}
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
