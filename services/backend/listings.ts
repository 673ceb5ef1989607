import type { Call } from '../http/router.ts'
import { toDocument } from '../marketplace/document.ts'
import { listingResource } from '../marketplace/listingResource.ts'
import { pageOf, readParams } from '../marketplace/params.ts'
import { sortBy } from '../marketplace/search.ts'
import type { Listing } from '../records.ts'
import { caller, get } from './operation.ts'

/** A page of the listings that are meant, with all that cards need. */
export const listingsFor = (call: Call, isMeant: (listing: Listing) => boolean, sort?: string) => {
  const params = { include: 'author,author.profileImage,images,currentStock', ...readParams(call.query) }
  const found = call.services.store.all('listings').filter(listing => !listing.deleted && isMeant(listing))
  const { items, meta } = pageOf(found.toSorted(sortBy(sort)), params)
  return toDocument(
    items.map(listing => listingResource(listing, call)),
    params,
    meta,
  )
}

export const listingRoutes = [
  /** Invoices: nobody finds them, and who made them sees them here. */
  get('my-private-listings', call => {
    const { id } = caller(call)
    return listingsFor(
      call,
      ({ authorId, publicData, state }) => authorId === id && Boolean(publicData.isQuickSell) && state !== 'closed',
    )
  }),
]
