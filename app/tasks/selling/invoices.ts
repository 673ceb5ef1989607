import { findBegunSales } from '../../api/buying/purchase.ts'
import { fetchMyInvoices } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { fetchQuickListings, quickListingsFailed, quickListingsLoaded } from '../../store/selling/invoices.ts'
import { listingMoved } from '../../store/selling/listingWrites.ts'
import { failureOf } from '../failureOf.ts'
import { readPages } from '../readPages.ts'
import type { AppWatcher } from '../watcher.ts'

export const quickListingsWatcher: AppWatcher = ({ latest, every }, { client, tokenStore }) => {
  latest(
    fetchQuickListings,
    async (task, { payload }) => {
      const token = await task.wait(tokenStore.getToken())
      const read = await readPages(task, payload, task.state().quickListings, page => fetchMyInvoices(token, page))
      if (!read.ok) return task.put(quickListingsFailed(failureOf(task, read)))

      const { listings } = task.state().entities
      // A draft is one that could not be finished: it bills nobody yet.
      const listingsToView = read.ids.filter(id => listings[id]?.state !== 'draft')
      const isOneSold = listingsToView.some(id => listings[id]?.isSoldOut)
      const begun = isOneSold ? await task.run(findBegunSales(client)) : undefined
      if (begun?.ok === false) return task.put(quickListingsFailed(failureOf(task, begun)))

      const beingPaid = Object.values(begun?.transformed.bookings ?? {}).flatMap(({ listingId }) => listingId ?? [])
      task.put(quickListingsLoaded({ ...read.paging, listingsToView, beingPaid }))
    },
    error => quickListingsFailed(storableError(error)),
  )

  // An answer that is on its way may still have the invoice that was removed.
  every(listingMoved, (task, { listingId }) => {
    if (task.state().entities.listings[listingId]?.publicData.isQuickSell) task.put(fetchQuickListings())
  })
}
