import { fetchOwnListing } from '../../api/listings/listing.ts'
import { writeStock } from '../../api/selling/listingWrites.ts'
import type { StockUpdate } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { stockChanged } from '../../store/selling/listingWrites.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import type { Seen } from './writeListing.ts'

/**
 * Writes how many plants there are, but not over what a buyer or another device did meanwhile: then it gives the error,
 * and the listing's record has the present number.
 */
export async function setStock(task: Task, { client }: Services, listingId: string, update: StockUpdate) {
  const answer = await doOnce<Seen, unknown>(
    { listing: task.state().entities.listings[listingId] },
    ({ listing }) => listing?.currentStock?.quantity === update.newTotal,
    () => task.run(writeStock(client, listingId, update)),
    () => task.run(fetchOwnListing(client, listingId)),
  )
  if (answer.ok) return undefined
  return answer.status === 409 ? stockChanged : failureOf(task, answer)
}
