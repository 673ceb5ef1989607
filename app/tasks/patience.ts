import { pauseAfter } from '../device/keepTrying'
import { nextChance } from '../device/nextChance'
import type { Task } from '../store/runner.ts'

/** Waits for the next good moment to ask again, longer each time. */
export function patienceOf(task: Task) {
  let pause: number | undefined
  return () => {
    pause = pauseAfter(pause)
    const { promise, resolve } = Promise.withResolvers<void>()
    nextChance(pause, resolve)
    return task.wait(promise)
  }
}
