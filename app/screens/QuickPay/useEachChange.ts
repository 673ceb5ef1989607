import { useEffect, useEffectEvent } from 'react'

/** For what keeps the values of a form outside it, so that they stand there again for whoever was called away. */
export function useEachChange(changes: number, keep: () => void) {
  const run = useEffectEvent(keep)
  useEffect(() => {
    if (changes > 0) run()
  }, [changes])
}
