import { fetchOwnListing } from '../api/listing.ts'
import { createListing, findOwnListing, moveListing } from '../api/listingWrites.ts'
import type { QueryResult } from '../api/query.ts'
import { now } from '../device/clock'
import { asNew, type ListingWrite, restOfWrite } from '../domain/listingWrite.ts'
import type { ListingNews } from '../domain/mergeListings.ts'
import { listingBegun } from '../store/begunListings.ts'
import { publishedElsewhere } from '../store/listingWrites.ts'
import type { Task } from '../store/runner.ts'
import { changeListing, type Written } from './changeListing.ts'
import { doOnce } from './doOnce.ts'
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

/** Brings what a form holds to the marketplace, and goes on with whatever an earlier try has made there. */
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
    if (draftListingId) return task.run(fetchOwnListing(client, draftListingId))
    const found = await task.run(findOwnListing(client, isOurs))
    const { listing } = found.transformed ?? {}
    return listing ? task.run(fetchOwnListing(client, listing._id)) : found
  }

  const found = await look()
  if (!found.ok) return fail(found)
  const { listing } = found.transformed
  const tries = task.state().begunListings[mark]?.tries
  const savedAt = now()
  task.put(listingBegun(mark, { tries: { [savedAt]: write } }))
  const whole = asNew(write, listing?.currentStock?.quantity ?? 1, isDraft ? undefined : savedAt)

  if (!listing) {
    const made = await writeListing(task, services, whole, {
      savedAt,
      type: write.values.publicData?.type,
      send: fields => createListing(client, isDraft ? 'createDraft' : 'create', mark, fields),
      look,
    })
    if ('error' in made) return made
    const { _id: listingId } = made.listing
    const error = stockUpdate && (await setStock(task, services, listingId, { ...stockUpdate, oldTotal: null }))
    return error ? { error } : { listingId }
  }

  const { _id: listingId, state } = listing
  const held = tries?.[Number(listing.privateData?.savedAt)]
  if (state !== 'draft' && draftListingId && !held) return { error: publishedElsewhere }
  const rest = restOfWrite(state === 'draft' ? whole : write, listing, held)
  const changed = rest ? await changeListing(task, services, listingId, rest, { savedAt }) : { listingId }
  if ('error' in changed || state !== 'draft' || isDraft) return changed
  const published = await doOnce<Seen, Seen>(
    {},
    seen => seen.listing?.state === 'published',
    () => task.run(moveListing(client, listingId, 'publishDraft')),
    look,
  )
  return published.ok ? { listingId } : fail(published)
}
