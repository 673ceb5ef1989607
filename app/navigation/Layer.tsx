import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native'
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

/** False for a moment after something above was closed: a second tap on its cross is not meant for what lies below. */
const useTakesTaps = () => {
  const { key } = useRoute()
  const isOnTop = useNavigationState(({ routes, index }) => routes[index]?.key === key)
  const [takesTaps, setTakesTaps] = useState(isOnTop)
  // Without a list of what it depends on: where one screen closes and another opens at once, React drops the effects of
  // the drawing that sees it first, and would take the next one for the same.
  useEffect(() => {
    if (takesTaps === isOnTop) return
    const timer = setTimeout(() => setTakesTaps(isOnTop), isOnTop ? moment : 0)
    return () => clearTimeout(timer)
  })
  return takesTaps
}

/** What every screen lies in. While another covers it, no finger, key or screen reader reaches it. */
export const Layer = ({ as, children }: Props) => {
  const isOpen = useIsFocused()
  // Tabs lie beside each other: there is nothing to close.
  const takesTaps = useTakesTaps() || as === undefined
  const ref = useKeptFocus(isOpen)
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
