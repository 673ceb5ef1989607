import { useEffect, useEffectEvent } from 'react'
import { pauseAfter } from '../../../device/lifecycle/keepTrying'
import { retryLater } from '../../../device/lifecycle/retryLater'

/** What is said on the channel can get lost: asks for its outcome, less and less often, for as long as that is missing. */
export function useAskWhile(isMissing: boolean, ask: () => void) {
  const run = useEffectEvent(ask)
  useEffect(() => {
    if (!isMissing) return
    let stop: () => void
    const wait = (last?: number) => {
      const pause = pauseAfter(last)
      stop = retryLater(pause, () => {
        run()
        wait(pause)
      })
    }
    wait()
    return () => stop()
  }, [isMissing])
}
