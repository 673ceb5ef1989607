import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { useLessMotion } from './useLessMotion.ts'

export interface PulseProps extends ViewProps {
  kind: 'grow' | 'fade'
  duration: number
  still?: boolean
}

/** A keyframe animation: the browser runs it beside the script, however many blocks pulse at once. */
export const Pulse = ({ kind, duration, still = false, style, ...rest }: PulseProps) => {
  const isStill = useLessMotion() || still
  const motion = !isStill && [styles[kind], { animationDuration: `${duration}ms` } as ViewStyle]
  return <View {...rest} style={[style, motion]} />
}

const pulse = (to: object) =>
  ({
    animationKeyframes: { to },
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle

const styles = StyleSheet.create({ grow: pulse({ transform: 'scale(1.2)' }), fade: pulse({ opacity: 0.45 }) })
