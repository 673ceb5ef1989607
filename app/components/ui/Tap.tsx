import { Pressable, type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { linkKeys } from '../../device/input/linkKeys'

export interface TapProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How far beyond its edges it can be hit: small things still want 44 points for a finger. */
  reach?: number
  ref?: React.Ref<React.ComponentRef<typeof Pressable>>
  style?: StyleProp<ViewStyle>
  pressedStyle?: ViewStyle
  /** It stays pressed, or is the one among others where somebody is. */
  'aria-pressed'?: boolean
  'aria-current'?: boolean
  children?: React.ReactNode
}

/** Whatever can be tapped: it answers at once, to a finger as to the keyboard. */
export const Tap = ({ reach = 0, style, pressedStyle = styles.pressed, children, ...rest }: TapProps) => (
  <Pressable
    role="button"
    hitSlop={reach}
    // Phones know neither of these; browsers take no notice of this.
    accessibilityState={{ selected: rest['aria-pressed'] ?? rest['aria-current'] }}
    {...rest}
    {...(rest.role === 'link' && linkKeys(rest.onPress))}
    style={({ pressed }) => [style, pressed && !rest.disabled && pressedStyle]}
  >
    {/* Browsers know no hitSlop, but count a tap on what lies inside. */}
    {reach > 0 && <View style={[styles.reach, { inset: -reach }]} />}
    {children}
  </Pressable>
)

/** The reach that brings something of this size to 44 points; it starts inside of a border. */
export const reachOf = (size: number) => Math.max(0, (46 - size) / 2)

const styles = StyleSheet.create({ pressed: { opacity: 0.6 }, reach: { position: 'absolute' } })
