import { onConnection } from './connection'
import { whileInFront } from './inFront'

const waiting = new Set<() => void>()

/** Whatever waits for its next chance has it now: somebody asks for news, or for another try. */
export const retryNow = () => [...waiting].forEach(go => go())

onConnection(isConnected => isConnected && retryNow())

/**
 * Calls back once: after about this time, or sooner when the app or its connection comes back. In the background it
 * rests. The time is never exact, since what many phones began together must not ask in step.
 */
export function retryLater(ms: number, work: () => void): () => void {
  const go = () => {
    stop()
    work()
  }
  const stop = whileInFront(isReturn => {
    if (isReturn) {
      go()
      return
    }
    const timer = setTimeout(go, ms * (0.75 + Math.random() / 2))
    waiting.add(go)
    return () => {
      clearTimeout(timer)
      waiting.delete(go)
    }
  })
  return stop
}
