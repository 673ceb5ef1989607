import { useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'

/** Browsers take the focus out of what is locked: whoever was in a field is there again once it is free. */
export function useLockedFocus(isLocked: boolean) {
  const fields = useRef<React.ComponentRef<typeof View>>(null)
  const left = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const holder = fields.current as unknown as HTMLElement | null
    if (!isLocked && document.activeElement === document.body) left.current?.focus({ preventScroll: true })
    left.current = isLocked ? (holder?.querySelector<HTMLElement>(':focus') ?? null) : null
  }, [isLocked])
  return fields
}
