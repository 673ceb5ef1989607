import { fetchOwnListing } from '../../api/listings/listing.ts'
import { writeStock } from '../../api/selling/listingWrites.ts'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import { stockStep } from '../../domain/selling/listingStock.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { stockChanged } from '../../store/selling/listingWrites.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import type { Seen } from './writeListing.ts'

/**
 * Writes how many plants there are, but not over what a buyer or another device did meanwhile: then it gives the error,
 * and the listing's record has the present number.
 */
export async function setStock(
  task: Task,
  { client }: Services,
  listing: ListingNews,
  { formId, stockUpdate }: Pick<ListingWrite, 'formId' | 'stockUpdate'>,
): Promise<StoredError | undefined> {
  const { stock, before } = task.state().listingProgress[formId] ?? {}
  const step = stockUpdate && stockStep(stockUpdate, listing, { stock, isOpen: before?.stock !== undefined })
  if (!step) return undefined
  const { newTotal } = step
  task.put(
    listingProgressed(formId, {
      stock: newTotal,
      before: { stock: listing.currentStock?.quantity ?? null, ...before },
    }),
  )
  // Somebody else may have come to the same number: two plants that are left are not the two that were typed.
  let isTaken = false
  const answer = await doOnce<Seen, unknown>(
    {},
    seen => !isTaken && seen.listing?.currentStock?.quantity === newTotal,
    async () => {
      const answer = await task.run(writeStock(client, listing._id, step))
      isTaken = answer.status === 409 && listing.state !== 'draft'
      if (isTaken) task.put(listingProgressed(formId, { stock, before }))
      return answer
    },
    () => task.run(fetchOwnListing(client, listing._id)),
  )
  if (answer.ok) return undefined
  return answer.status === 409 ? stockChanged : failureOf(task, answer)
}
