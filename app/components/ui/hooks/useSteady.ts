import { useCallback, useLayoutEffect, useRef } from 'react'

/**
 * Always the same function, which does what the latest one would: what it is handed to is not drawn again for it, and
 * what it answers later counts for the present.
 */
export function useSteady<Args extends readonly unknown[], Result>(act: (...args: Args) => Result) {
  const latest = useRef(act)
  useLayoutEffect(() => {
    latest.current = act
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
