import { fetchOwnListing } from '../../api/listings/listing.ts'
import { moveListing } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { getTimestamp } from '../../domain/time/dateTime.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { alreadyPublished, auctionOver, stockChanged } from '../../store/selling/listingWrites.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { changeFound } from './changeListing.ts'
import { madeBy } from './findOurs.ts'
import { findPlace, type Place } from './findPlace.ts'
import { makeDraft } from './makeDraft.ts'
import { sendPhotos } from './sendPhotos.ts'
import type { Seen, Written } from './writeListing.ts'

/**
 * Brings what a form holds to the marketplace, and goes on with whatever an earlier try has made there. Every listing
 * begins as a draft: what is still without stock, or was made twice, is nobody's to see.
 */
export async function placeListing(
  task: Task,
  services: Services,
  write: ListingWrite,
  { isDraft = false, draftListingId, isOurs = madeBy(write.formId) }: Partial<Place>,
): Promise<Written> {
  const error = await sendPhotos(task, services, write)
  if (error) return { error }
  const found = await findPlace(task, services.client, { isDraft, draftListingId, isOurs })
  if (!found.ok) return { error: failureOf(task, found) }
  const { listing } = found.transformed
  const written = !listing
    ? await makeDraft(task, services, write, isOurs)
    : listing.state === 'draft'
      ? await changeFound(task, services, listing, sinceMade(task, write, listing), { isPublishing: !isDraft })
      : await changePublished(task, services, write, listing, { isDraft, draftListingId })
  if ('error' in written) return written
  if (!written.isOfEarlierRun) task.put(listingProgressed(write.formId, { made: write.values }))
  if (isDraft) return written
  const placed = await putOnSale(task, services, written.listingId, listing?.state)
  return 'error' in placed ? placed : written
}

/** Of a listing that the form itself has made, only what was typed since then is still to be written. */
function sinceMade(task: Task, write: ListingWrite, { privateData }: ListingNews): ListingWrite {
  const { made } = task.state().listingProgress[write.formId] ?? {}
  return privateData?.formId === write.formId ? { ...write, knownValues: made, knownPhotos: undefined } : write
}

/**
 * What was to be published is public by now: by an earlier attempt whose answer got lost, or by another device. Whoever
 * took it for a draft is told so, and goes on with what is public.
 */
async function changePublished(
  task: Task,
  services: Services,
  write: ListingWrite,
  listing: ListingNews,
  { isDraft, draftListingId }: Partial<Place>,
): Promise<Written> {
  const { formId } = write
  const { attempts = {} } = task.state().listingProgress[formId] ?? {}
  const isOwn = (listing.privateData?.savedAt ?? 0) in attempts
  // Whoever published it has told everybody.
  if (!isOwn) task.put(listingProgressed(formId, { isPublished: true }))
  if (isDraft || (draftListingId && !isOwn)) {
    task.put(listingProgressed(formId, { listingId: listing._id }))
    return { error: alreadyPublished }
  }
  const rest = sinceMade(task, write, listing)
  // After a restart nobody knows what was typed since.
  if (!rest.knownValues) return { listingId: listing._id, isOfEarlierRun: true }
  const written = await changeFound(task, services, listing, rest)
  if ('error' in written && written.error === stockChanged)
    task.put(listingProgressed(formId, { listingId: listing._id }))
  return written
}

async function putOnSale(task: Task, { client }: Services, listingId: string, state = 'draft'): Promise<Written> {
  if (state === 'published') return { listingId }
  // Photos take their time, and another try may come on another day.
  const { auctionDate } = task.state().entities.listings[listingId]?.publicData ?? {}
  if ((getTimestamp(auctionDate) ?? Infinity) <= now()) return { error: auctionOver }
  const published = await doOnce<Seen, Seen>(
    {},
    seen => seen.listing?.state === 'published',
    () => task.run(moveListing(client, listingId, state === 'closed' ? 'open' : 'publishDraft')),
    () => task.run(fetchOwnListing(client, listingId)),
  )
  return published.ok ? { listingId } : { error: failureOf(task, published) }
}
