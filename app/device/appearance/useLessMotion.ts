import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isLess = false
const listeners = new Set<() => void>()
const change = (next: boolean) => {
  isLess = next
  for (const listener of listeners) listener()
}
void AccessibilityInfo.isReduceMotionEnabled().then(change)
AccessibilityInfo.addEventListener('reduceMotionChanged', change)

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Whether the person asked their device to move less. */
export const useLessMotion = () => useSyncExternalStore(subscribe, () => isLess)
