import { fetchOwnListing } from '../api/listing.ts'
import { createDraft, moveListing } from '../api/listingWrites.ts'
import type { QueryResult } from '../api/query.ts'
import { now } from '../device/clock'
import { asNew, type ListingWrite, restOfWrite } from '../domain/listingWrite.ts'
import type { ListingNews } from '../domain/mergeListings.ts'
import { listingBegun } from '../store/begunListings.ts'
import { publishedElsewhere } from '../store/listingWrites.ts'
import type { Task } from '../store/runner.ts'
import { changeListing, type Written } from './changeListing.ts'
import { doOnce } from './doOnce.ts'
import { findOurs } from './findOurs.ts'
import { listingError } from './listingError.ts'
import { setStock } from './setStock.ts'
import type { Services } from './watcher.ts'
import { type Seen, writeListing } from './writeListing.ts'

export interface Place {
  /** It is not to be published yet. */
  readonly isDraft?: boolean
  /** The draft that the form was opened with. */
  readonly draftListingId?: string
  /** Tells the listing that an earlier try has made; otherwise the mark of the form does. */
  readonly isOurs?: (listing: ListingNews) => boolean
}

/**
 * Brings what a form holds to the marketplace, and goes on with whatever an earlier try has made there. Every listing
 * begins as a draft: what is still without stock, or was made twice, is nobody's to see.
 */
export async function placeListing(
  task: Task,
  services: Services,
  write: ListingWrite,
  place: Place,
): Promise<Written> {
  const { client } = services
  const { mark, stockUpdate } = write
  const { isDraft = false, draftListingId, isOurs = ({ privateData }) => privateData?.formId === mark } = place
  const fail = (answer: { readonly status: number }) => ({ error: listingError(task, answer) })
  const look = async (): Promise<QueryResult<Seen>> => {
    const found = draftListingId ? undefined : await findOurs(task, client, isOurs)
    const id = draftListingId ?? found?.transformed?.listing?._id
    return id ? task.run(fetchOwnListing(client, id)) : found!
  }

  const found = await look()
  if (!found.ok) return fail(found)
  const { listing } = found.transformed
  const tries = task.state().begunListings[mark]?.tries
  const savedAt = now()
  task.put(listingBegun(mark, { tries: { [savedAt]: write } }))
  const whole = asNew(write, listing?.currentStock?.quantity ?? 1, isDraft ? undefined : savedAt)

  const make = async (): Promise<Written> => {
    const made = await writeListing(task, services, whole, {
      savedAt,
      type: write.values.publicData?.type,
      send: fields => createDraft(client, mark, fields),
      look,
    })
    if ('error' in made) return made
    const listingId = made.listing._id
    const [alone, refusal] = await task.wait(
      Promise.all([
        findOurs(task, client, isOurs, listingId),
        stockUpdate && setStock(task, services, listingId, { ...stockUpdate, oldTotal: null }),
      ]),
    )
    if (!alone.ok) return fail(alone)
    return refusal ? { error: refusal } : { listingId }
  }
  const goOn = async (listing: ListingNews): Promise<Written> => {
    const held = tries?.[Number(listing.privateData?.savedAt)]
    const isPublic = listing.state !== 'draft'
    if (isPublic && draftListingId && !held) return { error: publishedElsewhere }
    const rest = restOfWrite(isPublic ? write : whole, listing, held)
    return rest ? changeListing(task, services, listing._id, rest, { savedAt }) : { listingId: listing._id }
  }

  const written = await (listing ? goOn(listing) : make())
  if ('error' in written || isDraft || (listing && listing.state !== 'draft')) return written
  const published = await doOnce<Seen, Seen>(
    {},
    seen => seen.listing?.state === 'published',
    () => task.run(moveListing(client, written.listingId, 'publishDraft')),
    () => task.run(fetchOwnListing(client, written.listingId)),
  )
  return published.ok ? written : fail(published)
}
