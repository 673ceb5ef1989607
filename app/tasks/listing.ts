import { countViewListing } from '../api/backendOperations.ts'
import { fetchPublicListing, fetchOwnListing } from '../api/listing.ts'
import { findBegunOrders } from '../api/purchase.ts'
import { now } from '../device/clock'
import { readJson, storage } from '../device/storage'
import { deepMergeEntities } from '../domain/entities.ts'
import { storableError } from '../domain/errors.ts'
import { isPlainObject } from '../domain/merge.ts'
import { updateRecords } from '../store/entities.ts'
import * as listing from '../store/listing.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher } from './watcher.ts'

/** Whoever comes back within this time is still on the same visit. */
const visit = 5 * 60_000

/** When each listing was last counted on this device, ISO-8601 by id. */
async function lastViews() {
  const stored = await readJson(storageKeys.listingViewCount)
  return isPlainObject(stored) ? stored : {}
}

export const listingWatcher: AppWatcher = ({ every, lasting: { inTurn } }, { client }) => {
  every(
    [listing.listingRequested, listing.refreshRequested],
    async (task, { payload: { id, isOwn, alreadyFetched } }) => {
      const isStored = () => id in task.state().entities.listings
      if (alreadyFetched && isStored()) return task.put(listing.listingLoaded(id))

      const { ok, status } = await task.run((isOwn ? fetchOwnListing : fetchPublicListing)(client, id))
      if (ok) {
        const { entities } = task.state()
        // The last one may be set aside for this very person, by another device or before an answer got lost.
        if (entities.listings[id]?.isSoldOut && entities.myUser.id) await task.run(findBegunOrders(client))
        return task.put(listing.listingLoaded(id))
      }
      // Whoever still holds the record must not offer it for sale.
      if (status === 404 && isStored())
        task.put(updateRecords({ listings: now => deepMergeEntities(now, id, { deleted: true }) }))
      task.put(listing.listingFailed({ status, message: "Impossible de récuperer l'annonce." }, id))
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
