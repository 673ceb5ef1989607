import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { notFound } from '../http/refusal.ts'
import { readAddress } from '../orders/address.ts'
import { typedPrice } from '../orders/orderResource.ts'
import { priceFor } from '../orders/priceFor.ts'
import { centsOf, checkRateAmount, findShipping } from '../orders/shipping.ts'
import { caller, post } from './operation.ts'

export const estimateRoutes = [
  /** What a plant would cost at some price, in dollars, or at its own. */
  post('transaction-line-items-with-shipping', call => {
    const user = caller(call)
    const { store } = call.services
    const { listingId, amount, params, rateAmount } = (call.body ?? {}) as Data
    const listing = store.get('listings', idText(listingId) ?? '')
    if (!listing) throw notFound()
    const { shippingAddressTo, shippingRateId } = (params ?? {}) as Data
    // Sellers ask, too, and have chosen no rate.
    const shipping = shippingRateId
      ? findShipping(store, user, listing, readAddress(shippingAddressTo), shippingRateId)
      : { amount: 0 }
    checkRateAmount(rateAmount, shipping?.amount)
    const offer = typeof amount === 'number' ? centsOf(amount) : undefined
    return typedPrice(priceFor(store, user, { listing, quantity: 1, offer, shipping: shipping?.amount }))
  }),
]
