import { useEffect, useMemo } from 'react'
import { Animated, type GestureResponderEvent, type ViewStyle } from 'react-native'

/** A list loses its place when the browser takes it out of the layout. */
export const detachesCovered = false

/** A sheet is held at its upper end, so that its content can be scrolled. */
const grip = 135
const slack = 10

/** What a phone brings along: a layer is dragged away by hand, or closed with a key. */
export const useWaysOut = (axis: 'x' | 'y', close: () => void, isOpen: boolean) => {
  useEffect(() => {
    if (!isOpen) return
    const press = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) close()
    }
    window.addEventListener('keydown', press)
    return () => window.removeEventListener('keydown', press)
  }, [close, isOpen])
  return useMemo(() => dragging(axis, close), [axis, close])
}

function dragging(axis: 'x' | 'y', close: () => void) {
  const offset = new Animated.Value(0)
  let from = { x: 0, y: 0, at: 0 }
  const way = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const [x, y] = [pageX - from.x, pageY - from.y]
    return axis === 'x' ? { along: x, across: y } : { along: y, across: x }
  }
  const stay = () => Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver: false }).start()

  const handlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      from = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now() }
      return false
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => {
      const { along, across } = way(event)
      return along > slack && along > 2 * Math.abs(across) && (axis === 'x' || from.y < grip)
    },
    onResponderMove: (event: GestureResponderEvent) => offset.setValue(Math.max(0, way(event).along)),
    onResponderRelease: (event: GestureResponderEvent) => {
      ignoreClick()
      const { along } = way(event)
      const speed = along / (Date.now() - from.at)
      if (along > 150 || speed > 0.5) close()
      else stay()
    },
    onResponderTerminationRequest: () => false,
    onResponderTerminate: stay,
  }
  // Else the browser takes a sideways swipe as its own way back.
  const grasp = { touchAction: axis === 'x' ? 'pan-y' : 'auto' } as ViewStyle
  return { offset, handlers, grasp }
}

/** A mouse that lets go above the button it started on has dragged, not clicked. */
function ignoreClick() {
  const swallow = (event: Event) => event.stopPropagation()
  window.addEventListener('click', swallow, true)
  setTimeout(() => window.removeEventListener('click', swallow, true), 50)
}
