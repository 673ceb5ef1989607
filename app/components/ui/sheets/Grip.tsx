import { StyleSheet, View } from 'react-native'
import { Tap, type TapProps } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'

/** The short bar at the top of a sheet, by which it is pulled; whoever cannot pull presses it. */
export const Grip = (props: TapProps) => (
  <Tap {...props} style={styles.room}>
    <View style={styles.bar} />
  </Tap>
)

const styles = StyleSheet.create({
  room: { alignSelf: 'center', width: 88, height: 24, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: materialTheme.COLORS.INPUT },
})
