import type { ListingData } from '../../app/domain/records/listingData.ts'
import { getDoesSellerShip } from '../../app/domain/selling/ownShipping.ts'
import { computeCubicInches, isLargeBox } from '../../app/domain/selling/shippingBox.ts'
import { Refusal } from '../http/refusal.ts'
import type { Listing, User } from '../records.ts'
import type { Store } from '../store.ts'
import { type Address, readAddress } from './address.ts'
import { type Parcel, rateList, ratesFor } from './rates.ts'

/** In place of a rate, where the seller sees to it. */
export const ownShipping = 'ownShipping'

/** How a plant gets to its buyer. */
export interface Shipping {
  /** The seller sees to it, and no rate is needed. */
  readonly isBySeller: boolean
  readonly rateId?: string
  /** Cents. */
  readonly amount: number
}

const countryOf = ({ location }: ListingData) => location?.country ?? 'US'

/** Whether carriers take a plant out of its country. */
export const isExported = ({ publicData }: Listing, { country }: Address) =>
  !getDoesSellerShip(publicData, country) && country.toUpperCase() !== countryOf(publicData).toUpperCase()

const parcelOf = (store: Store, buyer: User, { authorId, publicData }: Listing, to: Address): Parcel => {
  const data = publicData as ListingData
  const seller = store.get('users', authorId)
  return { buyer, seller, to, from: countryOf(data), isLarge: isLargeBox(computeCubicInches(data)) }
}

export const centsOf = (dollars: unknown) => Math.round(Number(dollars ?? 0) * 100)

/** By the rate that the buyer chose; nothing if it does not exist for this plant and address. */
export const findShipping = (store: Store, buyer: User, listing: Listing, to: Address, rateId?: unknown) => {
  const bySeller: Shipping = { isBySeller: true, amount: 0 }
  if (getDoesSellerShip(listing.publicData, to.country)) return rateId && rateId !== ownShipping ? undefined : bySeller
  const rate = ratesFor(store, parcelOf(store, buyer, listing, to)).find(({ object_id }) => object_id === rateId)
  return rate && ({ isBySeller: false, rateId: rate.object_id, amount: centsOf(rate.amount) } satisfies Shipping)
}

/** What an order keeps of it. */
export const shippingData = (listing: Listing, to: Address, { isBySeller, rateId, amount }: Shipping) => ({
  shippingAddressTo: to,
  shippingAddressFrom: listing.privateData.shippingAddressFrom,
  shippingRateId: rateId ?? null,
  shippingFlatRate: isBySeller ? null : (amount / 100).toFixed(2),
  ownShipping: isBySeller,
})

export const rateChanged = () =>
  new Refusal(409, 'shipping-rate-changed', 'The shipping rates have changed. Please choose one again.')

/** Nobody pays another price for shipping than the one they saw. */
export const checkRateAmount = (seen: unknown, amount?: number) => {
  if (centsOf(seen) !== amount) throw rateChanged()
}

export const ratesOfListing = (store: Store, buyer: User, listing: Listing, given: unknown, origin: string) => {
  const to = readAddress(given)
  const { rates, ...list } = rateList(store, parcelOf(store, buyer, listing, to), origin)
  const isBySeller = getDoesSellerShip(listing.publicData, to.country)
  return { ...list, rates: isBySeller ? [] : rates, ownShipping: listing.publicData.ownShipping === true }
}
