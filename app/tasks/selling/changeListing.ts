import { sendListingEvent } from '../../api/events.ts'
import { fetchOwnListing } from '../../api/listings/listing.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { type ListingWrite, stockFlags } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'
import { setStock } from './setStock.ts'
import { writeListing, type Written } from './writeListing.ts'

interface Options {
  /** The buyers of a live show are there: nobody else is told. */
  readonly isLive?: boolean
  readonly savedAt?: number
}

/** Writes what changed of a listing. Buyers hear of new stock and of a lower price. */
export async function changeListing(
  task: Task,
  services: Services,
  listingId: string,
  { stockUpdate, ...write }: ListingWrite,
  { isLive = false, savedAt = now() }: Options = {},
): Promise<Written> {
  const { client } = services
  const { formId, values } = write
  // An earlier try may have written the stock, but not the fields that go with it.
  const { stock: untold } = task.state().listingProgress[formId] ?? {}
  const { state, price: oldPrice, publicData } = task.state().entities.listings[listingId] ?? {}

  const refusal = stockUpdate && (await setStock(task, services, listingId, stockUpdate))
  if (refusal) return { error: refusal }
  const stock = stockUpdate ? { ...stockUpdate, ...untold, newTotal: stockUpdate.newTotal } : untold
  task.put(listingProgressed(formId, { stock }))
  const isRestock = stock?.oldTotal === 0 && stock.newTotal > 0
  const change = {
    ...values,
    publicData: {
      ...values.publicData,
      ...(stock && stockFlags(stock.newTotal)),
      ...(isRestock && { publishOrRestockTimestamp: savedAt }),
    },
  }
  const written = await writeListing(
    task,
    services,
    { ...write, values: change },
    {
      savedAt,
      type: values.publicData?.type ?? publicData?.type,
      send: fields => updateListing(client, listingId, fields),
      look: () => task.run(fetchOwnListing(client, listingId)),
    },
  )
  if ('error' in written) return written
  task.put(listingProgressed(formId, { stock: undefined }))

  if (isLive || state !== 'published') return written
  const userId = selectCurrentUserId(task.state())
  if (isRestock) task.spawn(() => sendListingEvent(listingId, 'restockListingEventType', { userId }))
  const { amount } = values.price ?? {}
  if (amount && oldPrice && amount < oldPrice.amount) {
    const was = { userId, oldPriceAmount: oldPrice.amount }
    task.spawn(() => sendListingEvent(listingId, 'updatePriceListingEventType', was))
  }
  return written
}
