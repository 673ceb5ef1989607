import { StyleSheet, View, type ViewProps } from 'react-native'

/**
 * Drawn over the top of what it is written before. Keyboards and screen readers come to it first: browsers go by the
 * order of the code, Android by what begins higher.
 */
export const Above = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.bar, style]} />

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 1, top: -1, left: 0, right: 0, pointerEvents: 'box-none' },
})
