import { isDenied, storableError } from '../domain/errors.ts'
import type { Task } from '../store/runner.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'

/** What the store keeps of a failure; the session is looked at where that may be the reason. */
export function failureOf(task: Task, answer: { readonly status: number; readonly message?: string }) {
  if (isDenied(answer.status)) task.put(getCurrentUser())
  return storableError(answer)
}
