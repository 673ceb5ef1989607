import { weekOf } from '../../app/domain/time/isoWeek.ts'
import { Refusal } from '../http/refusal.ts'
import { saveListing } from '../marketplace/keep.ts'
import { post } from './operation.ts'

export const viewRoutes = [
  /** Visitors count, too. */
  post('countView', ({ body, services: { store, clock } }) => {
    const listing = store.get('listings', String((body as { listingId?: unknown } | undefined)?.listingId))
    if (!listing) throw new Refusal(404, 'listing-not-found')
    const { totalViews, viewsByCurrentDay } = listing.metadata
    const views = {
      totalViews: Number(totalViews ?? 0) + 1,
      viewsByCurrentDay: Number(viewsByCurrentDay ?? 0) + 1,
      currentYear: new Date(clock.now()).getUTCFullYear(),
      currentWeek: weekOf(clock.now()),
    }
    saveListing(store, { ...listing, metadata: { ...listing.metadata, ...views } })
    return {}
  }),
]
