import { onAppState } from './appState'
import { onConnected } from './connection'

const waiting = new Set<() => void>()
let isAway = false

/** Whatever waits for its next chance has it now: somebody asks for news, or for another try. */
export const giveChance = () => [...waiting].forEach(go => go())

onConnected(giveChance)
onAppState(state => {
  if (state === 'background') isAway = true
  else if (state === 'active' && isAway) {
    isAway = false
    giveChance()
  }
})

/**
 * Calls back once: after about this time, or sooner when the app or its connection comes back. In the background it
 * rests. The time is never exact, since what many phones began together must not ask in step.
 */
export function nextChance(ms: number, work: () => void): () => void {
  const stop = () => {
    clearTimeout(timer)
    waiting.delete(go)
  }
  const go = () => {
    stop()
    work()
  }
  const timer = setTimeout(() => isAway || go(), ms * (0.75 + Math.random() / 2))
  waiting.add(go)
  return stop
}
