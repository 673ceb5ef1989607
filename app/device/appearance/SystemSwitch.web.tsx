import { Pressable, StyleSheet, type SwitchProps, View, type ViewStyle } from 'react-native'

/** Browsers have no switch of a finger's size. */
export const SystemSwitch = ({ value = false, disabled, onValueChange, trackColor, style, ...rest }: SwitchProps) => (
  <Pressable
    role="switch"
    aria-checked={value}
    aria-label={rest['aria-label'] ?? rest.accessibilityLabel}
    testID={rest.testID}
    disabled={disabled}
    onPress={() => void onValueChange?.(!value)}
    style={[styles.room, disabled && styles.disabled, style]}
  >
    <View style={[styles.track, slide, { backgroundColor: value ? trackColor?.true : trackColor?.false } as ViewStyle]}>
      <View style={[styles.thumb, slide, value && styles.on]} />
    </View>
  </Pressable>
)

const slide = { transitionProperty: 'transform, background-color', transitionDuration: '150ms' } as ViewStyle

const styles = StyleSheet.create({
  room: { height: 44, justifyContent: 'center' },
  disabled: { opacity: 0.45 },
  track: { width: 50, height: 30, borderRadius: 15, padding: 3 },
  thumb: {
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: 'white',
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.3)',
  },
  on: { transform: [{ translateX: 20 }] },
})
