import type { ListingData } from '../../app/domain/records/listingData.ts'
import { guessShippingBoxSize } from '../../app/domain/selling/shippingBox.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import type { Listing, User } from '../records.ts'
import type { Store } from '../store.ts'
import { type Address, isAddress, readAddress } from './address.ts'
import { ordersOfShow } from './ofShow.ts'
import { hasAgreedPrice, hasBeenPaid } from './process.ts'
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

const isPaidByHost = ({ ownShipping, ownPlatformShipping }: ListingData) => ownShipping || ownPlatformShipping

/** Whether a parcel from this show is on its way to the buyer anyway. */
const hasParcel = (store: Store, buyer: User, liveId: unknown) =>
  ordersOfShow(store, liveId).some(order => {
    if (order.customerId !== buyer.id || !(hasBeenPaid(order) || hasAgreedPrice(order))) return false
    return !isPaidByHost(store.get('listings', order.listingId)?.publicData ?? {})
  })

/** In a show the rate is chosen once; further plants of standard size come along for little. */
export const findLiveShipping = (
  store: Store,
  buyer: User,
  { authorId, publicData }: Listing,
  to: Address,
  { shippingRateId, liveId }: Readonly<Record<string, unknown>>,
): Shipping | undefined => {
  const { ownShipping, shippingPackage } = publicData as ListingData
  const show = store.get('listings', String(liveId))
  if (show?.publicData.type !== 'live' || show.authorId !== authorId) throw invalid('liveId: no show of this seller.')
  if (ownShipping) return { isBySeller: true, amount: 0 }
  const rates = ratesFor(store, parcelFrom(buyer, store.get('users', authorId), to))
  const rate = rates.find(({ object_id }) => object_id === shippingRateId)
  if (!rate) return undefined
  const isSmall = ['small', 'medium'].includes(guessShippingBoxSize(shippingPackage) ?? '')
  const amount = isSmall && hasParcel(store, buyer, liveId) ? 300 : centsOf(rate.amount)
  return { isBySeller: false, rateId: rate.object_id, amount }
}
