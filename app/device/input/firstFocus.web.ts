import { type RefObject, useLayoutEffect } from 'react'

/** A browser would scroll the page to the field, which still slides in. */
export function useFirstFocus(field: RefObject<unknown>) {
  useLayoutEffect(() => {
    const input = field.current as HTMLElement | null
    input?.focus({ preventScroll: true })
  }, [field])
  return {}
}
