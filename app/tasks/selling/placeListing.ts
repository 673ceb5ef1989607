import { fetchOwnListing } from '../../api/listings/listing.ts'
import { moveListing } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { asNew, forDraft, type ListingWrite } from '../../domain/selling/listingWrite.ts'
import { getTimestamp } from '../../domain/time/dateTime.ts'
import type { Task } from '../../store/runner.ts'
import { auctionOver } from '../../store/selling/listingWrites.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { changeListing } from './changeListing.ts'
import { type IsOurs, readOurs } from './findOurs.ts'
import { makeDraft } from './makeDraft.ts'
import { recordAttempt } from './recordAttempt.ts'
import { updatePublished } from './updatePublished.ts'
import type { Seen, Written } from './writeListing.ts'

export interface Place {
  /** It is not to be published yet. */
  readonly isDraft?: boolean
  /** The draft that the form was opened with. */
  readonly draftListingId?: string
  /** Tells the listing that an earlier try has made; otherwise the id of the form does. */
  readonly isOurs?: IsOurs
}

/**
 * Brings what a form holds to the marketplace, and goes on with whatever an earlier try has made there. Every listing
 * begins as a draft: what is still without stock, or was made twice, is nobody's to see.
 */
export async function placeListing(
  task: Task,
  services: Services,
  write: ListingWrite,
  { isDraft = false, draftListingId, isOurs = ({ privateData }) => privateData?.formId === write.formId }: Place,
): Promise<Written> {
  const { client } = services
  const read = (id: string) => task.run(fetchOwnListing(client, id))
  const opened = draftListingId ? await read(draftListingId) : undefined
  // A draft that was deleted on another device is made anew of what this form holds.
  const found = !opened || opened.status === 404 ? await readOurs(task, client, isOurs) : opened
  if (!found.ok) return { error: failureOf(task, found) }
  const { listing } = found.transformed
  if (listing && listing.state !== 'draft') return updatePublished(task, services, write, listing, opened?.ok)

  const savedAt = recordAttempt(task, write)
  const whole = asNew(write, isDraft ? undefined : savedAt)
  const written = await (listing
    ? changeListing(task, services, listing._id, forDraft(whole, listing), { savedAt })
    : makeDraft(task, services, whole, savedAt, isOurs))
  if ('error' in written || isDraft) return written
  // Photos take their time, and another try may come on another day.
  if ((getTimestamp(write.values.publicData?.auctionDate) ?? Infinity) <= now()) return { error: auctionOver }

  const published = await doOnce<Seen, Seen>(
    {},
    seen => seen.listing?.state === 'published',
    () => task.run(moveListing(client, written.listingId, 'publishDraft')),
    () => read(written.listingId),
  )
  return published.ok ? written : { error: failureOf(task, published) }
}
