import { storage } from '../device/storage/storage'
import type { Task } from '../store/runner.ts'
import { selectCurrentUserId } from '../store/users/currentUserSelectors.ts'

/**
 * What the signed-in person must not lose when the app ends: ids, kept on the device under this key with the person's id.
 * Each has a key of its own, so that two at once cannot undo each other.
 */
export function notesUnder(key: string) {
  const keyOf = (task: Task, id = '') => `${key}${selectCurrentUserId(task.state())}_${id}`
  return {
    async all(task: Task) {
      const start = keyOf(task)
      const keys = await task.wait(storage.keys().catch(() => []))
      return keys.filter(key => key.startsWith(start)).map(key => key.slice(start.length))
    },
    add: (task: Task, id: string) => task.spawn(() => storage.set(keyOf(task, id), '')),
    remove: (task: Task, id: string) => task.spawn(() => storage.remove([keyOf(task, id)])),
  }
}
