import type { Listing } from '../records.ts'
import { toDocument } from '../marketplace/document.ts'
import { listingResource } from '../marketplace/listingResource.ts'
import { pageOf, readParams } from '../marketplace/params.ts'
import { sortBy } from '../marketplace/search.ts'
import { caller, get } from './operation.ts'

/** What somebody has listed of one kind. */
const mine = (path: string, isMeant: (listing: Listing) => boolean, sort?: string) =>
  get(path, call => {
    const { id } = caller(call)
    const params = { include: 'author,author.profileImage,images,currentStock', ...readParams(call.query) }
    const own = call.services.store.all('listings').filter(one => one.authorId === id && !one.deleted && isMeant(one))
    const { items, meta } = pageOf(own.toSorted(sortBy(sort)), params)
    return toDocument(
      items.map(listing => listingResource(listing, call)),
      params,
      meta,
    )
  })

export const listingRoutes = [
  /** Invoices: nobody finds them, and who made them sees them here. */
  mine('my-private-listings', ({ publicData, state }) => Boolean(publicData.isQuickSell) && state !== 'closed'),
  mine('my-lives', ({ publicData }) => publicData.type === 'live', 'pub_liveDateTimestamp'),
]
