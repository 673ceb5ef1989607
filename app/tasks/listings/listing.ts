import { countViewListing } from '../../api/backendOperations.ts'
import { now } from '../../device/clock'
import { readJson, storage } from '../../device/storage/storage'
import { storableError } from '../../domain/errors.ts'
import { isPlainObject } from '../../domain/records/merge.ts'
import * as listing from '../../store/listings/listing.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher } from '../watcher.ts'
import { readListing } from './readListing.ts'

/** Whoever comes back within this time is still on the same visit. */
const visit = 5 * 60_000

/** When each listing was last counted on this device, ISO-8601 by id. */
async function lastViews() {
  const stored = await readJson(storageKeys.listingViewCount)
  return isPlainObject(stored) ? stored : {}
}

export const listingWatcher: AppWatcher = ({ every, lasting: { inTurn } }, services) => {
  every(
    [listing.listingRequested, listing.refreshRequested],
    async (task, { payload: { id, isOwn, alreadyFetched } }) => {
      if (alreadyFetched && id in task.state().entities.listings) return task.put(listing.listingLoaded(id))
      await readListing(task, services, id, isOwn)
    },
    (error, { payload }) => listing.listingFailed(storableError(error), payload.id),
  )

  inTurn(listing.countViewPage, async (task, { payload: { listingId } }) => {
    const views = await task.wait(lastViews())
    const since = now() - Date.parse(String(views[listingId]))
    if (since >= 0 && since <= visit) return
    const next = { ...views, [listingId]: new Date(now()).toISOString() }
    await task.wait(storage.set(storageKeys.listingViewCount, JSON.stringify(next)))
    task.spawn(() => countViewListing({ listingId }))
  })
}
