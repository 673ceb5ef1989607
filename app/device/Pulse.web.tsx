import { View, type ViewProps, type ViewStyle } from 'react-native'

export interface PulseProps extends ViewProps {
  kind: 'grow' | 'fade'
  duration: number
  still?: boolean
}

const steps = {
  grow: { from: { transform: 'scale(1)' }, to: { transform: 'scale(1.2)' } },
  fade: { from: { opacity: 1 }, to: { opacity: 0.45 } },
}

const wantsLessMotion = () => window.matchMedia?.('(prefers-reduced-motion: reduce)').matches

/** A keyframe animation: the browser runs it beside the script, however many blocks pulse at once. */
export const Pulse = ({ kind, duration, still = false, style, ...rest }: PulseProps) => {
  const moving = {
    animationKeyframes: steps[kind],
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }
  return <View {...rest} style={[style, !still && !wantsLessMotion() && (moving as ViewStyle)]} />
}
