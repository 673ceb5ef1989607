import { pauseAfter } from '../device/lifecycle/keepTrying'
import { retryLater } from '../device/lifecycle/retryLater'
import type { Task } from '../store/runner.ts'

/** Waits for the next good moment to ask again, longer each time. */
export function backoffOf(task: Task) {
  let pause: number | undefined
  return () => {
    pause = pauseAfter(pause)
    const next = pause
    return task.wait(
      new Promise<void>(resolve => {
        retryLater(next, () => resolve())
      }),
    )
  }
}
