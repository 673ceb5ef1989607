import type { PointerEvent, ViewProps, ViewStyle } from 'react-native'

/** Else a quick mouse is over the frame below before the sheet follows it, and nothing more is heard of it. */
const hold = ({ nativeEvent }: PointerEvent) => {
  const { target, pointerId } = nativeEvent as unknown as globalThis.PointerEvent
  if (target instanceof Element) target.setPointerCapture(pointerId)
}

/** What a part needs by which a sheet is pulled: else the browser would scroll the page, or mark its text. */
export const grasp: ViewProps = {
  onPointerDown: hold,
  style: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
}

/** A mouse that lets go above the button it started on has dragged, not clicked. */
export function letGo() {
  const swallow = (event: Event) => event.stopPropagation()
  window.addEventListener('click', swallow, true)
  setTimeout(() => window.removeEventListener('click', swallow, true), 50)
}
