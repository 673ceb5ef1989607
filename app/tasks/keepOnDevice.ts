import { reportError } from '../device/monitoring/crash'
import { perTab } from '../device/storage/perTab'
import { storage } from '../device/storage/storage'
import { isPlainObject } from '../domain/records/merge.ts'
import type { Matcher } from '../store/actions.ts'
import type { RootState } from '../store/root.ts'
import type { Routes, Task } from '../store/runner.ts'
import { authSucceeded, deleteToken } from '../store/session.ts'

interface Kept<Slice extends keyof RootState> {
  readonly key: string
  readonly slice: Slice
  /** What changes it. */
  readonly on: readonly Matcher[]
  readonly restore: (task: Task, left: RootState[Slice]) => Promise<void> | void
  /** All is there again, if anything was left. */
  readonly onRead?: (task: Task) => void
}

/**
 * Keeps a slice of what people have typed: phones end an app that somebody leaves for a while. Whose it is stands in the
 * slice, which also forgets it at a log-out; a session that is lost costs nothing.
 */
export function keepOnDevice<Slice extends keyof RootState>(
  { lasting: { once, throttled } }: Routes,
  { key: name, slice, on, restore, onRead }: Kept<Slice>,
) {
  const { key, takeOver } = perTab(name)
  const keep = (task: Task) => {
    const kept = JSON.stringify(task.state()[slice])
    return kept === '{}' ? storage.remove([key]) : storage.set(key, kept)
  }
  /** A write before that would undo what others have left. */
  let isRead = false
  const take = async (task: Task) => {
    try {
      await takeOver(async left => {
        // What another version has left may be unreadable: it goes, and all else is kept.
        if (isPlainObject(left)) await (async () => restore(task, left as RootState[Slice]))().catch(reportError)
        await keep(task)
      })
    } finally {
      isRead = true
    }
    onRead?.(task)
    await keep(task)
  }
  throttled(500)([...on, deleteToken], task => {
    if (isRead) task.spawn(() => keep(task))
  })
  // A run that was cut short would lose what it has read.
  once(authSucceeded, task => task.wait(take(task)))
}
