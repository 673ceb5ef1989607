import { now } from '../../device/clock'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'

/** Keeps what a form is about to send, by the time that the listing is to carry. */
export function recordAttempt(task: Task, write: ListingWrite) {
  const savedAt = now()
  task.put(listingProgressed(write.formId, { attempts: { [savedAt]: write } }))
  return savedAt
}
