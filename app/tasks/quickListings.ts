import { fetchMyInvoices } from '../api/listings.ts'
import { storableError } from '../domain/errors.ts'
import { fetchQuickListings, quickListingsFailed, quickListingsLoaded } from '../store/quickListings.ts'
import type { AppWatcher } from './watcher.ts'

export const quickListingsWatcher: AppWatcher = ({ latest }, { tokenStore }) => {
  latest(
    fetchQuickListings,
    async task => {
      const answer = await task.run(fetchMyInvoices(await task.wait(tokenStore.getToken())))
      if (!answer.ok) return task.put(quickListingsFailed(storableError(answer)))
      const { listingsIds: listingsToView, hasNextPage, endCursor } = answer.transformed
      task.put(quickListingsLoaded({ listingsToView, hasNextPage, endCursor, isNewSearch: true }))
    },
    error => quickListingsFailed(storableError(error)),
  )
}
