import { createDraft } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { photosAfter } from '../../domain/selling/listingPhotos.ts'
import { stockFlags } from '../../domain/selling/listingStock.ts'
import { asNew, type ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { changeListing } from './changeListing.ts'
import { findOurs, type IsOurs, readOurs } from './findOurs.ts'
import { setStock } from './setStock.ts'
import { writeListing, type Written } from './writeListing.ts'

/** Makes a draft of all that a form holds, once its new photos are sent, with its stock and no twin of it. */
export async function makeDraft(
  task: Task,
  services: Services,
  { knownPhotos: _knownPhotos, ...write }: ListingWrite,
  isOurs: IsOurs,
): Promise<Written> {
  const { client } = services
  const { formId, values, stockUpdate } = write
  task.put(listingProgressed(formId, { made: values }))
  const { photos } = task.state().listingProgress[formId] ?? {}
  const made = await writeListing(task, services, {
    formId,
    values,
    images: photosAfter(write, [], photos, values.primaryPhoto),
    flags: { ...asNew(), ...stockFlags(stockUpdate?.newTotal ?? 1), publishOrRestockTimestamp: now() },
    offer: { ...values.publicData, price: values.price },
    send: fields => createDraft(client, formId, fields),
    look: () => readOurs(task, client, isOurs),
  })
  if ('error' in made) return made
  const kept = await findOurs(task, client, isOurs)
  if (!kept.ok) return { error: failureOf(task, kept) }
  const { listing = { _id: made.listingId, id: { uuid: made.listingId }, state: 'draft' } } = kept.transformed
  // An earlier attempt arrived late, or another tab was quicker: nobody knows what that one says.
  if (listing._id !== made.listingId)
    return listing.state === 'draft' ? changeListing(task, services, listing._id, write) : { listingId: listing._id }
  const error = await setStock(task, services, listing, write)
  if (error) return { error }
  task.put(listingProgressed(formId, { before: undefined }))
  return { listingId: listing._id }
}
