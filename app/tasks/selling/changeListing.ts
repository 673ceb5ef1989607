import { fetchOwnListing } from '../../api/listings/listing.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { isNilOrEmpty } from '../../domain/empty.ts'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import { idsOf } from '../../domain/photoSet.ts'
import { photosAfter } from '../../domain/selling/listingPhotos.ts'
import { stockFlags } from '../../domain/selling/listingStock.ts'
import { changesOf } from '../../domain/selling/listingValues.ts'
import { asNew, type ListingWrite, withoutFrozen } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { sendPhotos } from './sendPhotos.ts'
import { setStock } from './setStock.ts'
import { tellBuyers } from './tellBuyers.ts'
import { writeListing, type Written } from './writeListing.ts'

interface Options {
  /** A host edits the plants of their show: all of them may change, and its buyers are there, so nobody else is told. */
  readonly isLive?: boolean
  /** A draft is about to be published. */
  readonly isPublishing?: boolean
}

/** Writes what a form has changed of a listing, whatever became of that since the form was opened. */
export async function changeListing(
  task: Task,
  services: Services,
  listingId: string,
  write: ListingWrite,
  options?: Options,
): Promise<Written> {
  const error = await sendPhotos(task, services, write)
  if (error) return { error }
  const seen = await task.run(fetchOwnListing(services.client, listingId))
  return seen.ok
    ? changeFound(task, services, seen.transformed.listing, write, options)
    : { error: failureOf(task, seen) }
}

/** The same for a listing that was just read, once the new photos are sent. */
export async function changeFound(
  task: Task,
  services: Services,
  listing: ListingNews,
  asked: ListingWrite,
  { isLive = false, isPublishing = false }: Options = {},
): Promise<Written> {
  const { client } = services
  const { _id: listingId, state, publicData, price } = listing
  const write = isLive ? asked : withoutFrozen(asked, listing)
  const { formId, knownValues } = write
  const refusal = await setStock(task, services, listing, write)
  if (refusal) return { error: refusal }

  const { attempts = {}, photos, ...progress } = task.state().listingProgress[formId] ?? {}
  const before = { price: price?.amount, ...progress.before }
  const isStockNew = before.stock !== undefined
  const stock = (isStockNew ? progress.stock : listing.currentStock?.quantity) ?? 0
  const isNews = isPublishing || (state !== 'draft' && before.stock === 0 && stock > 0)
  const flags = {
    ...(isPublishing && asNew(publicData)),
    ...((isPublishing || isStockNew) && stockFlags(stock)),
    ...(isNews && { publishOrRestockTimestamp: now() }),
  }
  const values = knownValues ? changesOf(knownValues, write.values, Object.values(attempts)) : write.values
  const present = idsOf(listing.images)
  // What goes whole leaves no other photos there, such as those of a first draft.
  const { imagesData, knownPhotos = knownValues ? [] : present } = write
  const images = photosAfter({ imagesData, knownPhotos }, present, photos, values.primaryPhoto)
  const { primaryPhoto: _primaryPhoto, ...fields } = values

  if (images || !isNilOrEmpty(fields) || !isNilOrEmpty(flags)) {
    task.put(listingProgressed(formId, { before }))
    const written = await writeListing(task, services, {
      formId,
      values,
      images,
      flags,
      offer: {
        // The payout account may be newer than the draft, and its type another one by now.
        price: values.price ?? (isPublishing ? price : undefined),
        type: values.publicData?.type ?? publicData?.type,
        isLiveListing: values.publicData?.isLiveListing ?? publicData?.isLiveListing,
      },
      send: fields => updateListing(client, listingId, fields),
      look: () => task.run(fetchOwnListing(client, listingId)),
    })
    if ('error' in written) return written
  }
  task.put(listingProgressed(formId, { before: undefined }))
  if (!isLive && state === 'published')
    tellBuyers(task, listingId, before, { price: (values.price ?? price)?.amount, stock })
  return { listingId }
}
