import { isDenied, storableError } from '../domain/errors.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import type { Task } from '../store/runner.ts'

/** Why a listing was not written; the session is looked at where that may be the reason. */
export function listingError(task: Task, answer: { readonly status: number }) {
  if (isDenied(answer.status)) task.put(getCurrentUser())
  return storableError(answer)
}
