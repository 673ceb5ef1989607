import { now } from '../../device/clock'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingBegun } from '../../store/selling/begunListings.ts'

/** Keeps what a form is about to send, by the time that the listing is to carry. */
export function beginTry(task: Task, write: ListingWrite) {
  const savedAt = now()
  task.put(listingBegun(write.mark, { tries: { [savedAt]: write } }))
  return savedAt
}
