import { onConnection } from './connection'
import { whileInFront } from './inFront'

/** Its time has come; or the app or its connection is back; or somebody asks for it. */
export type Occasion = 'time' | 'return' | 'press'

const waiting = new Set<(occasion: Occasion) => void>()
const retry = (occasion: Occasion) => [...waiting].forEach(go => go(occasion))

/** Whatever waits for its next chance has it now: somebody asks for news, or for another try. */
export const retryNow = () => retry('press')

onConnection(isConnected => isConnected && retry('return'))

/**
 * Calls back once: after about this time, or sooner when the app or its connection comes back. In the background it
 * rests. The time is never exact, since what many phones began together must not ask in step.
 */
export function retryLater(ms: number, work: (occasion: Occasion) => void): () => void {
  const go = (occasion: Occasion) => {
    stop()
    work(occasion)
  }
  const stop = whileInFront(isReturn => {
    if (isReturn) {
      go('return')
      return
    }
    const timer = setTimeout(() => go('time'), ms * (0.75 + Math.random() / 2))
    waiting.add(go)
    return () => {
      clearTimeout(timer)
      waiting.delete(go)
    }
  })
  return stop
}
