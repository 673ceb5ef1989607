import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useNativeDriver } from '../../../device/platform'

/** Goes from 0 to 1 as soon as it is shown; at once for whoever asked for less motion. */
export function usePlayedOnce(duration: number, easing = Easing.out(Easing.cubic)) {
  const isStill = useLessMotion()
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const play = Animated.timing(progress, {
      toValue: 1,
      duration: isStill ? 0 : duration,
      easing,
      useNativeDriver,
    })
    play.start()
    return () => play.stop()
  }, [duration, easing, isStill, progress])
  return progress
}
