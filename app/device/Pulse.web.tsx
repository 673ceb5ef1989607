import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'

export interface PulseProps extends ViewProps {
  kind: 'grow' | 'fade'
  duration: number
  still?: boolean
}

const wantsLessMotion = () => window.matchMedia?.('(prefers-reduced-motion: reduce)').matches

/** A keyframe animation: the browser runs it beside the script, however many blocks pulse at once. */
export const Pulse = ({ kind, duration, still = false, style, ...rest }: PulseProps) => (
  <View
    {...rest}
    style={[style, !still && !wantsLessMotion() && [styles[kind], { animationDuration: `${duration}ms` } as ViewStyle]]}
  />
)

const pulse = (to: object) =>
  ({
    animationKeyframes: { to },
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as ViewStyle

const styles = StyleSheet.create({ grow: pulse({ transform: 'scale(1.2)' }), fade: pulse({ opacity: 0.45 }) })
