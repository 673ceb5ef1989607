import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeptFocus } from '../device/layers'
import type { Presentation } from './presentations.ts'
import { Surface } from './Surface.tsx'

interface Props {
  as?: Presentation
  children: React.ReactNode
}

/** The second tap of a quick pair comes within this time. */
const moment = 300

/** Not at once when a layer is uncovered: the tap that closed what was above may have been a double one. */
const useTakesTaps = (isOpen: boolean) => {
  const [takesTaps, setTakesTaps] = useState(isOpen)
  useEffect(() => {
    const timer = setTimeout(() => setTakesTaps(isOpen), isOpen ? moment : 0)
    return () => clearTimeout(timer)
  }, [isOpen])
  return isOpen && takesTaps
}

/** What every screen lies in. While another covers it, no finger, key or screen reader reaches it. */
export const Layer = ({ as, children }: Props) => {
  const isOpen = useIsFocused()
  const takesTaps = useTakesTaps(isOpen)
  const ref = useKeptFocus(isOpen)
  // Only browsers know this one: a phone's views are closed off by the stack.
  const reach = { inert: !isOpen }

  return (
    <View {...reach} ref={ref} style={[styles.layer, !takesTaps && styles.covered]}>
      {as === 'sheet' || as === 'side' ? (
        <Surface from={as === 'side' ? 'right' : 'below'}>{children}</Surface>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({ layer: { flex: 1 }, covered: { pointerEvents: 'none' } })
