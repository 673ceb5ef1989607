import type { PointerEvent } from 'react-native'
import { useDrag } from './layers'

/** Else a quick mouse is over the frame below before the sheet follows it, and nothing more is heard of it. */
const hold = ({ nativeEvent }: PointerEvent) => {
  const { target, pointerId } = nativeEvent as unknown as globalThis.PointerEvent
  if (target instanceof Element) target.setPointerCapture(pointerId)
}

/** A sheet is pulled down by the part that gets the `handlers`. */
export const useDragDown = (close: () => void) => {
  const { offset, handlers } = useDrag('y', close)
  return { offset, handlers: { ...handlers, onPointerDown: hold } }
}
