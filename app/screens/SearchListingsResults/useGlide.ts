import { useLayoutEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useLessMotion } from '../../device/appearance/useLessMotion'

/** Follows a place: at once, or gliding there. */
export function useGlide(place: number, isGliding: boolean) {
  const [at] = useState(() => new Animated.Value(place))
  const duration = useLessMotion() || !isGliding ? 0 : 200
  useLayoutEffect(() => {
    const move = Animated.timing(at, { toValue: place, duration, useNativeDriver: false })
    move.start()
    return () => move.stop()
  }, [at, place, duration])
  return at
}
