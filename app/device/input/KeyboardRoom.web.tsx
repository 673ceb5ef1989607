import { StyleSheet, View } from 'react-native'
import type { KeyboardRoomProps } from './KeyboardRoom.tsx'

/** Browsers let the page be moved while their keyboard is open. */
export const KeyboardRoom = ({ style, ...props }: KeyboardRoomProps) => (
  <View {...props} style={[style, styles.still]} />
)

// A key may reach what lies below its edge, in a sheet that is half down: the screen must not scroll to it.
const styles = StyleSheet.create({ still: { overflow: 'clip' as 'hidden' } })
