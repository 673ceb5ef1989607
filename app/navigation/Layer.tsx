import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { Presentation } from './presentations.ts'
import { Surface } from './Surface.tsx'

interface Props {
  as?: Presentation
  children: React.ReactNode
}

/** What every screen lies in. While another covers it, no finger, key or screen reader reaches it. */
export const Layer = ({ as, children }: Props) => {
  const isOpen = useIsFocused()
  // Only browsers know this one: a phone's views are closed off by the stack.
  const reach = { inert: !isOpen }

  return (
    <View {...reach} style={[styles.layer, !isOpen && styles.covered]}>
      {as === 'sheet' || as === 'side' ? (
        <Surface from={as === 'side' ? 'right' : 'below'}>{children}</Surface>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({ layer: { flex: 1 }, covered: { pointerEvents: 'none' } })
