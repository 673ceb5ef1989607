import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useSettled } from '../components/ui/hooks/useSettled.ts'
import { useKeptFocus, useReadOut } from '../device/input/layers'
import type { Presentation } from './presentations.ts'
import { Surface } from './Surface.tsx'

interface Props {
  as?: Presentation
  children: React.ReactNode
}

const useIsOnTop = () => {
  const { key } = useRoute()
  return useNavigationState(({ routes, index }) => routes[index]?.key === key)
}

/** What every screen lies in. While another covers it, no finger, key or screen reader reaches it. */
export const Layer = ({ as, children }: Props) => {
  const isOpen = useIsFocused()
  // Tabs lie beside each other: there is nothing to open or close.
  const takesTaps = useSettled(useIsOnTop()) || as === undefined
  const ref = useKeptFocus(isOpen)
  useReadOut(ref, isOpen)
  // Only browsers know this one: a phone's views are closed off by the stack.
  const reach = { inert: !isOpen }

  return (
    <View {...reach} ref={ref} style={[styles.layer, !(isOpen && takesTaps) && styles.covered]}>
      {as === 'sheet' || as === 'side' ? (
        <Surface from={as === 'side' ? 'right' : 'below'}>{children}</Surface>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({ layer: { flex: 1 }, covered: { pointerEvents: 'none' } })
