import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import { type ListingWrite, restOfWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { publishedElsewhere } from '../../store/selling/listingWrites.ts'
import type { Services } from '../watcher.ts'
import { changeListing } from './changeListing.ts'
import { recordAttempt } from './recordAttempt.ts'
import type { Written } from './writeListing.ts'

/**
 * What a form was to publish is public already: by an earlier attempt whose answer got lost, or by another device. Only what
 * was typed in the form since then is still to be written.
 */
export async function updatePublished(
  task: Task,
  services: Services,
  write: ListingWrite,
  listing: ListingNews,
  /** The form was opened with it as a draft: it shows what has become of that, and can be saved again. */
  isShown = false,
): Promise<Written> {
  const { attempts = {} } = task.state().listingProgress[write.formId] ?? {}
  const own = attempts[listing.privateData?.savedAt ?? 0]
  if (!own) {
    if (isShown) return { error: publishedElsewhere }
    task.put(listingProgressed(write.formId, { isPublished: true }))
  }
  const held = own ?? Object.values(attempts).at(-1) ?? write
  const rest = restOfWrite(write, held, listing)
  if (!rest) return { listingId: listing._id }
  return changeListing(task, services, listing._id, rest, { savedAt: recordAttempt(task, write) })
}
