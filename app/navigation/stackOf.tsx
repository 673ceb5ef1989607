/*
 * Turns a table of routes into a navigator component. The screens are built once per call, while
 * the component reads the motion setting as it renders and hands it to all of them.
 */
import { createStackNavigator } from '@react-navigation/stack'
import { useLessMotion } from '../device/appearance/useLessMotion'
import { detachesCovered } from '../device/input/layers'
import { Layer } from './Layer.tsx'
import { optionsOf, type Presentation } from './presentations.ts'
import { routeOf } from './routeOf.tsx'
import type { Row, Table } from './table.ts'

/** Draws the stack of a table; its routes come into view as `usual`, unless their row says otherwise. */
export const stackOf = <Params,>(table: Table<Params>, usual: Presentation, isTab = false) => {
  const Stack = createStackNavigator<Record<string, object | undefined>>()
  // Built outside the component, so that a render brings no new screen components, which React
  // would mount afresh. The first row is where the stack starts.
  const screens = Object.entries<Row>(table).map(([name, row], index) => {
    const { as = usual, idOf } = row
    // The row's own header wins. In a tab, row 0 gets none even as a card; row 1 gets 'back' as a
    // card, else 'close'.
    const wayBack = row.header ?? (isTab && index === 0 ? undefined : as === 'card' ? 'back' : 'close')
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={routeOf(row, wayBack)}
        options={optionsOf(row, as)}
        getId={idOf && (({ params = {} }) => idOf(params))}
        layout={({ children }) => <Layer as={as}>{children}</Layer>}
      />
    )
  })

  return function Navigator() {
    // Browsers move nothing unless told to.
    const animation = useLessMotion() ? 'none' : 'default'
    return (
      <Stack.Navigator detachInactiveScreens={detachesCovered} screenOptions={{ headerShown: false, animation }}>
        {screens}
      </Stack.Navigator>
    )
  }
}
