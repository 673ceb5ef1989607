import { fetchOwnListing } from '../api/listing.ts'
import { moveListing } from '../api/listingWrites.ts'
import { now } from '../device/clock'
import { getTimestamp } from '../domain/dateTime.ts'
import { asNew, type ListingWrite, restOfWrite } from '../domain/listingWrite.ts'
import { listingBegun } from '../store/begunListings.ts'
import { auctionOver, publishedElsewhere } from '../store/listingWrites.ts'
import type { Task } from '../store/runner.ts'
import { changeListing } from './changeListing.ts'
import { doOnce } from './doOnce.ts'
import { type IsOurs, readOurs } from './findOurs.ts'
import { listingError } from './listingError.ts'
import { makeDraft } from './makeDraft.ts'
import type { Services } from './watcher.ts'
import type { Seen, Written } from './writeListing.ts'

export interface Place {
  /** It is not to be published yet. */
  readonly isDraft?: boolean
  /** The draft that the form was opened with. */
  readonly draftListingId?: string
  /** Tells the listing that an earlier try has made; otherwise the mark of the form does. */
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
  { isDraft = false, draftListingId, isOurs = ({ privateData }) => privateData?.formId === write.mark }: Place,
): Promise<Written> {
  const { client } = services
  const read = (id: string) => task.run(fetchOwnListing(client, id))
  const opened = draftListingId ? await read(draftListingId) : undefined
  // A draft that was deleted on another device is made anew of what this form holds.
  const found = !opened || opened.status === 404 ? await readOurs(task, client, isOurs) : opened
  if (!found.ok) return { error: listingError(task, found) }
  const { listing } = found.transformed as Seen
  const isPublic = listing !== undefined && listing.state !== 'draft'
  const { tries = {} } = task.state().begunListings[write.mark] ?? {}
  let held = tries[Number(listing?.privateData?.savedAt)]
  if (isPublic && !held) {
    if (opened?.ok) return { error: publishedElsewhere }
    // It went on there with the draft that this form had made: only what was typed here since then is missing.
    held = Object.values(tries).at(-1)
    task.put(listingBegun(write.mark, { isPublished: true }))
  }

  const savedAt = now()
  task.put(listingBegun(write.mark, { tries: { [savedAt]: write } }))
  const whole = isPublic ? write : asNew(write, isDraft ? undefined : savedAt)
  const bring = () => {
    if (!listing) return makeDraft(task, services, whole, savedAt, isOurs)
    const rest = restOfWrite(whole, listing, held)
    return rest ? changeListing(task, services, listing._id, rest, { savedAt }) : { listingId: listing._id }
  }
  const written = await bring()
  if ('error' in written || isDraft || isPublic) return written
  // Photos take their time, and another try may come on another day.
  if ((getTimestamp(write.values.publicData?.auctionDate) ?? Infinity) <= now()) return { error: auctionOver }

  const published = await doOnce<Seen, Seen>(
    {},
    seen => seen.listing?.state === 'published',
    () => task.run(moveListing(client, written.listingId, 'publishDraft')),
    () => read(written.listingId),
  )
  return published.ok ? written : { error: listingError(task, published) }
}
