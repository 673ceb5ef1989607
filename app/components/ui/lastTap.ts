import type { GestureResponderEvent } from 'react-native'

let last = { pageX: 0, pageY: 0, at: -Infinity }

/** For the root view, which hears of every tap first, and leaves it to what lies there. */
export function noteTap({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
  last = { pageX, pageY, at: performance.now() }
  return false
}

/** How long ago the last tap was, in milliseconds, if it was within this box. */
export const sinceTapIn = (x: number, y: number, width: number, height: number) =>
  last.pageX >= x && last.pageX <= x + width && last.pageY >= y && last.pageY <= y + height
    ? performance.now() - last.at
    : Infinity

/** The same, wherever it was. */
export const sinceTap = () => performance.now() - last.at
