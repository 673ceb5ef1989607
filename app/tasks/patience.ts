import { pauseAfter } from '../device/lifecycle/keepTrying'
import { nextChance } from '../device/lifecycle/nextChance'
import type { Task } from '../store/runner.ts'

/** Waits for the next good moment to ask again, longer each time. */
export function patienceOf(task: Task) {
  let pause: number | undefined
  return () => {
    pause = pauseAfter(pause)
    const next = pause
    return task.wait(
      new Promise<void>(resolve => {
        nextChance(next, resolve)
      }),
    )
  }
}
