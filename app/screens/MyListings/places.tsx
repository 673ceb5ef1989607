import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Cell } from '../../components/ui/lists/Cell.tsx'
import { BASE } from '../../components/ui/theme.ts'

/** Takes half the width of the window: two plants are in sight at once. */
export const Half = ({ children }: { children: React.ReactNode }) => (
  <View style={{ width: useWindowDimensions().width / 2 }}>{children}</View>
)

/** Of two columns the one in which something stands. */
const column = (index: number) => (index % 2 ? styles.right : styles.left)
export const Column = ({ index, children }: { index: number; children: React.ReactNode }) => (
  <View style={column(index)}>{children}</View>
)
/** When a plant only changes its place, the list draws the cell around it again, but not the plant. */
export const ColumnCell = (cell: React.ComponentProps<typeof Cell>) => (
  <Cell {...cell} style={[cell.style, column(cell.index)]} />
)

const styles = StyleSheet.create({ left: { paddingLeft: BASE }, right: { paddingHorizontal: BASE / 2 } })
