import { useEffect, useState } from 'react'
import { Animated, Easing, type ViewProps } from 'react-native'
import { useLessMotion } from './useLessMotion.ts'

export interface PulseProps extends ViewProps {
  /** What goes back and forth: the size or the strength of the colour. */
  kind: 'grow' | 'fade'
  /** One way, in milliseconds. */
  duration: number
  still?: boolean
}

const start = (kind: PulseProps['kind'], duration: number) => {
  const strength = new Animated.Value(1)
  const step = (toValue: number) =>
    Animated.timing(strength, { toValue, duration, easing: Easing.inOut(Easing.ease), useNativeDriver: true })
  const loop = Animated.loop(Animated.sequence([step(kind === 'grow' ? 1.2 : 0.45), step(1)]))
  return { loop, style: kind === 'grow' ? { transform: [{ scale: strength }] } : { opacity: strength } }
}

/** Moves its content gently for as long as it is shown, unless the person asked for less motion. */
export const Pulse = ({ kind, duration, still = false, style, ...rest }: PulseProps) => {
  const [pulse] = useState(() => start(kind, duration))
  const isStill = useLessMotion() || still

  useEffect(() => {
    if (isStill) return
    pulse.loop.start()
    return () => pulse.loop.stop()
  }, [pulse, isStill])

  return <Animated.View {...rest} style={[style, pulse.style]} />
}
