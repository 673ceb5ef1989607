import type { Data } from '../../app/domain/records/records.ts'
import type { Listing, Order, User } from '../records.ts'
import type { Store } from '../store.ts'
import { isAddress } from './address.ts'
import { priceFor } from './priceFor.ts'
import type { Step } from './process.ts'
import { centsOf, findShipping, isExported, shippingData } from './shipping.ts'

/** How somebody wants a plant to be sent if they get it; chosen before a bid or an offer, at the price of now. */
const chosenShipping = (store: Store, buyer: User, listing: Listing) => {
  const choices = (buyer.protectedData.shippingRatesByListing ?? {}) as Readonly<Record<string, Data | undefined>>
  const { id, shippingAddressTo: to } = choices[listing.id] ?? {}
  const shipping = id && isAddress(to) ? findShipping(store, buyer, listing, to, id) : undefined
  return shipping && isAddress(to) ? { to, shipping } : undefined
}

/** The price of a bid or an offer. A rate that comes along stays with the order; without one the buyer chooses later. */
export const agreedTerms = (
  store: Store,
  order: Order,
  listing: Listing,
  offer?: number,
): Pick<Step, 'params' | 'changes'> => {
  const buyer = store.get('users', order.customerId)!
  const chosen = chosenShipping(store, buyer, listing)
  const shipping = chosen?.shipping.amount ?? centsOf(order.protectedData.shippingFlatRate)
  return {
    params: { protectedData: chosen && shippingData(listing, chosen.to, chosen.shipping) },
    changes: {
      ...priceFor(store, buyer, { listing, quantity: 1, offer, shipping }),
      hasAgreedRate: chosen !== undefined || order.hasAgreedRate === true,
      metadata: chosen
        ? { ...order.metadata, isInternationalShipping: isExported(listing, chosen.to) }
        : order.metadata,
    },
  }
}
