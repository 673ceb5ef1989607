import { useEffect, useRef } from 'react'
import { pauseAfter } from '../../../device/lifecycle/keepTrying'
import { retryLater } from '../../../device/lifecycle/retryLater'

/**
 * Asks again while a screen is open for what it could not have, less and less often; `error` is that of the last try,
 * undefined while one runs.
 */
export function useKeepTrying(error: unknown, ask: () => void) {
  const pause = useRef(0)
  useEffect(() => {
    if (error === undefined) return
    pause.current = error ? pauseAfter(pause.current) : 0
    if (error) return retryLater(pause.current, ask)
  }, [error, ask])
}
