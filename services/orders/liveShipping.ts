import type { ListingData } from '../../app/domain/records/listingData.ts'
import { guessShippingBoxSize } from '../../app/domain/selling/shippingBox.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import type { Listing, User } from '../records.ts'
import type { Store } from '../store.ts'
import { type Address, isAddress, readAddress } from './address.ts'
import { shippingPaidFor, soldIn } from './ofShow.ts'
import { type Parcel, rateList, ratesFor } from './rates.ts'
import { type Shipping, centsOf } from './shipping.ts'

/** Who sends what is sold in a show; before it is known what, as in a small box. */
const parcelFrom = (buyer: User, host: User | undefined, to: Address): Parcel & { readonly address: Address } => {
  const address = host?.protectedData.shippingAddressFrom
  if (!isAddress(address)) throw new Refusal(409, 'host-without-address')
  return { buyer, seller: host, to, from: address.country, isLarge: false, address }
}

export const ratesOfHost = (store: Store, buyer: User, host: User | undefined, given: unknown, origin: string) => {
  const { address, ...parcel } = parcelFrom(buyer, host, readAddress(given))
  return { ...rateList(store, parcel, origin), ownShipping: false, shippingAddressFrom: address }
}

/** The rate that somebody chose for a show. */
export const findLiveRate = (
  store: Store,
  buyer: User,
  { authorId, publicData }: Listing,
  to: Address,
  rateId: unknown,
): Shipping | undefined => {
  if (publicData.ownShipping) return { isBySeller: true, amount: 0 }
  const rates = ratesFor(store, parcelFrom(buyer, store.get('users', authorId), to))
  const rate = rates.find(({ object_id }) => object_id === rateId)
  return rate && { isBySeller: false, rateId: rate.object_id, amount: centsOf(rate.amount) }
}

/** The rate is paid once: further plants of standard size come along for little. */
export const besideOthers = (
  store: Store,
  buyerId: string,
  { publicData }: Listing,
  liveId: unknown,
  shipping: Shipping,
): Shipping => {
  const { shippingPackage } = publicData as ListingData
  const isSmall = ['small', 'medium'].includes(guessShippingBoxSize(shippingPackage) ?? '')
  const isAlong = isSmall && !shipping.isBySeller && soldIn(store, liveId, buyerId).some(shippingPaidFor)
  return isAlong ? { ...shipping, amount: 300 } : shipping
}

export const findLiveShipping = (
  store: Store,
  buyer: User,
  listing: Listing,
  to: Address,
  { shippingRateId, liveId }: Readonly<Record<string, unknown>>,
): Shipping | undefined => {
  const show = store.get('listings', String(liveId))
  if (show?.publicData.type !== 'live' || show.authorId !== listing.authorId)
    throw invalid('liveId: no show of this seller.')
  const chosen = findLiveRate(store, buyer, listing, to, shippingRateId)
  return chosen && besideOthers(store, buyer.id, listing, liveId, chosen)
}
