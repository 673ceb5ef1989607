import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { BASE } from '../../components/theme.ts'

/** Takes half the width of the window: two plants are in sight at once. */
export const Half = ({ children }: { children: React.ReactNode }) => (
  <View style={{ width: useWindowDimensions().width / 2 }}>{children}</View>
)

/** Of two columns the one in which this plant stands. */
export const Column = ({ index, children }: { index: number; children: React.ReactNode }) => (
  <View style={index % 2 ? styles.right : styles.left}>{children}</View>
)

const styles = StyleSheet.create({ left: { paddingLeft: BASE }, right: { paddingHorizontal: BASE / 2 } })
