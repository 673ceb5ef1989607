import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { forbidden } from '../http/refusal.ts'
import { keepShellOrder } from '../live/shellOrders.ts'
import { getShow } from '../live/shows.ts'
import { toDocument } from '../marketplace/document.ts'
import { findListing, notForSale } from '../orders/newOrder.ts'
import { orderResource } from '../orders/orderResource.ts'
import { caller, post } from './operation.ts'

export const shellBidRoutes = [
  /** Somebody wants to bid in a show. */
  post('init-shell-bid', call => {
    const buyer = caller(call)
    const { store } = call.services
    const { liveId, listingId, customerId, providerId, shippingRate } = (call.body ?? {}) as Data
    const show = getShow(store, liveId)
    const listing = findListing(store, buyer, listingId)
    if (idText(customerId) !== buyer.id || idText(providerId) !== listing.authorId) throw forbidden()
    const isInShow = store.get('listings', show.id)?.authorId === listing.authorId
    if (!isInShow || listing.publicData.type !== 'auction') throw notForSale('This is not auctioned in the show.')
    const order = store.together(() =>
      keepShellOrder(call.services, buyer, show, listing, (shippingRate ?? {}) as Data),
    )
    return toDocument(orderResource(order, call), {})
  }),
]
