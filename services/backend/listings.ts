import { toDocument } from '../marketplace/document.ts'
import { listingResource } from '../marketplace/listingResource.ts'
import { pageOf, readParams } from '../marketplace/params.ts'
import { sortBy } from '../marketplace/search.ts'
import { caller, get } from './operation.ts'

export const listingRoutes = [
  /** Invoices: nobody finds them, and who made them sees them here. */
  get('my-private-listings', call => {
    const { id } = caller(call)
    const params = { include: 'author,author.profileImage,images,currentStock', ...readParams(call.query) }
    const own = call.services.store
      .all('listings')
      .filter(one => one.authorId === id && one.publicData.isQuickSell && one.state !== 'closed' && !one.deleted)
    const { items, meta } = pageOf(own.toSorted(sortBy()), params)
    return toDocument(
      items.map(listing => listingResource(listing, call)),
      params,
      meta,
    )
  }),
]
