import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

/** Goes on from a screen once that is due and the screen is in front: something else may lie over it by then. */
export function useOnceInFront(isDue: boolean, go: () => void) {
  const isFocused = useIsFocused()
  const run = useEffectEvent(go)
  const hasRun = useRef(false)
  useEffect(() => {
    if (!isDue) hasRun.current = false
    else if (isFocused && !hasRun.current) {
      hasRun.current = true
      run()
    }
  }, [isDue, isFocused])
}
