import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { notFound } from '../http/refusal.ts'
import { ratesOfHost } from '../orders/liveShipping.ts'
import { ratesOfListing } from '../orders/shipping.ts'
import { caller, post } from './operation.ts'

export const shippingRateRoutes = [
  post('shipping-rates', call => {
    const buyer = caller(call)
    const { store } = call.services
    const { listingId, addressTo } = (call.body ?? {}) as Data
    const listing = store.get('listings', idText(listingId) ?? '')
    if (!listing) throw notFound()
    return ratesOfListing(store, buyer, listing, addressTo, call.origin)
  }),

  post('shipping-rates-from-user', call => {
    const buyer = caller(call)
    const { store } = call.services
    const { userId, addressTo } = (call.body ?? {}) as Data
    return ratesOfHost(store, buyer, store.get('users', idText(userId) ?? ''), addressTo, call.origin)
  }),
]
