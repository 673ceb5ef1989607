import { Animated, Easing } from 'react-native'
import { usePlayedOnce } from './hooks/usePlayedOnce.ts'

const easing = Easing.out(Easing.back(1.7))

/** Grows into its place. */
export const Grown = ({ children }: { children: React.ReactNode }) => {
  const progress = usePlayedOnce(700, easing)
  return <Animated.View style={{ transform: [{ scale: progress }] }}>{children}</Animated.View>
}
