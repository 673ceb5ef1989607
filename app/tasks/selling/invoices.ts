import { findBegunSales } from '../../api/buying/purchase.ts'
import { fetchMyInvoices } from '../../api/listings/listings.ts'
import type { Token } from '../../api/tokenStore.ts'
import { storableError } from '../../domain/errors.ts'
import type { Task } from '../../store/runner.ts'
import { fetchQuickListings, quickListingsFailed, quickListingsLoaded } from '../../store/selling/invoices.ts'
import { listingMoved } from '../../store/selling/listingWrites.ts'
import type { AppWatcher } from '../watcher.ts'

async function readPages(task: Task, token: Token | null, first: number, last: number) {
  const ids: string[] = []
  for (let page = first; ; page++) {
    const answer = await task.run(fetchMyInvoices(token, page))
    if (!answer.ok) return answer
    const { listingsIds, listings, hasNextPage } = answer.transformed
    // A draft is one that could not be finished: it bills nobody yet.
    ids.push(...listingsIds.filter(id => listings[id]?.state !== 'draft'))
    if (page >= last || !hasNextPage) return { ...answer, ids }
  }
}

export const quickListingsWatcher: AppWatcher = ({ latest, every }, { client, tokenStore }) => {
  latest(
    fetchQuickListings,
    async (task, { payload: { isNewSearch } }) => {
      const token = await task.wait(tokenStore.getToken())
      const { endCursor: next = 1 } = task.state().quickListings
      // A refresh brings as many as there are, so that everybody stays where they are.
      const read = await (isNewSearch ? readPages(task, token, 1, next - 1) : readPages(task, token, next, next))
      if (!read.ok) return task.put(quickListingsFailed(storableError(read)))

      const { ids: listingsToView } = read
      const { listings } = task.state().entities
      const isOneSold = listingsToView.some(id => listings[id]?.isSoldOut)
      const begun = isOneSold ? await task.run(findBegunSales(client)) : undefined
      if (begun?.ok === false) return task.put(quickListingsFailed(storableError(begun)))

      const { hasNextPage, endCursor } = read.transformed
      const beingPaid = Object.values(begun?.transformed.bookings ?? {}).flatMap(({ listingId }) => listingId ?? [])
      task.put(quickListingsLoaded({ listingsToView, beingPaid, hasNextPage, endCursor, isNewSearch }))
    },
    error => quickListingsFailed(storableError(error)),
  )

  // An answer that is on its way may still have the invoice that was removed.
  every(listingMoved, (task, { listingId }) => {
    if (task.state().entities.listings[listingId]?.publicData.isQuickSell) task.put(fetchQuickListings())
  })
}
