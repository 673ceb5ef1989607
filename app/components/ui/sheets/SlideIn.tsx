import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useNativeDriver } from '../../../device/platform'

/** Comes in from the right, for what takes the place of something else. */
export const SlideIn = ({ children }: { children: React.ReactNode }) => {
  const isStill = useLessMotion()
  const [opacity] = useState(() => new Animated.Value(isStill ? 1 : 0))
  const [translateX] = useState(() => new Animated.Value(isStill ? 0 : 40))
  useEffect(() => {
    const move = Animated.sequence([
      Animated.delay(100),
      Animated.parallel([
        Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver }),
        Animated.spring(translateX, { toValue: 0, useNativeDriver }),
      ]),
    ])
    move.start()
    return () => move.stop()
  }, [opacity, translateX])
  return <Animated.View style={{ opacity, transform: [{ translateX }] }}>{children}</Animated.View>
}
