import { readCountry } from '../countries.ts'
import { type AddressValue, placeKeys } from '../place.ts'
import type { ListingData, ShippingPackage } from '../records/listingData.ts'
import type { MyUser } from '../records/records.ts'

/** Where a plant is sent from. The seller's record remembers the last one used, with its position. */
export interface ShipFromAddress extends AddressValue {
  readonly street2?: string
  readonly name?: string
}

/** What every form asks that leads to a parcel. With neither flag its buyer pays the carrier. */
export interface ShippingValues {
  readonly shippingAddressFrom: ShipFromAddress
  /** As typed. */
  readonly shippingPackage: ShippingPackage
  /** "Pick up" */
  readonly ownShipping: boolean
  /** "I Pay" */
  readonly ownPlatformShipping: boolean
}

export const noPackage: ShippingPackage = { length: '', width: '', height: '', weight: '' }

/** A stored address as a form takes it: old ones name their country, and those of buyers say more than a parcel needs. */
export function toShipFrom(stored: ShipFromAddress = {}, position: Position = stored.origin ?? {}): ShipFromAddress {
  const kept = Object.entries(stored).filter(([key]) => key === 'street2' || placeKeys.includes(key))
  const { lat, lng } = position
  return {
    ...Object.fromEntries(kept),
    country: stored.country && readCountry(stored.country),
    origin: lat === undefined || lng === undefined ? undefined : { _sdkType: 'LatLng', lat, lng },
  }
}
interface Position {
  readonly lat?: number
  readonly lng?: number
}

/** Plants ship from where the last one did; the first one from where its seller lets plants be sent. */
export const lastShipFrom = ({ protectedData: { shippingAddressFrom, address } = {} }: Pick<MyUser, 'protectedData'>) =>
  toShipFrom(shippingAddressFrom ?? address)

const needed = ['street1', 'city', 'state', 'zip', 'country'] as const
/** Whether a carrier finds it. Old ones may lack anything. */
export const isWholeAddress = (address: ShipFromAddress) => needed.every(part => address[part]?.trim())

/** Whether a carrier can tell its price. */
export const isWholeBox = (box: Partial<ShippingPackage> = {}) =>
  (Object.keys(noPackage) as (keyof ShippingPackage)[]).every(side => box[side]?.trim())

/** Only parcels from the United States go by the marketplace's carriers. */
export const isFromAbroad = ({ country }: Pick<ShipFromAddress, 'country'>) =>
  Boolean(country) && country?.toUpperCase() !== 'US'

/** Who brings the plant to its buyer, and who pays for that. */
export type ShippingWay = 'buyerPays' | 'sellerPays' | 'pickUp'

export function getShippingWay(values: Omit<ShippingValues, 'shippingPackage'>): ShippingWay {
  if (values.ownShipping || isFromAbroad(values.shippingAddressFrom)) return 'pickUp'
  return values.ownPlatformShipping ? 'sellerPays' : 'buyerPays'
}

export const needsPackage = (values: ShippingValues) => getShippingWay(values) !== 'pickUp'

/** Whoever puts the town right by hand means another place than the one that was found. */
const isMoved = ({ address, city }: AddressValue) => Boolean(address && city && !address.includes(city))

type Seller = Pick<MyUser, 'firstName' | 'lastName'>

/** What a listing keeps of it: for everybody, and for the carrier alone. */
export function serializeShipping(values: ShippingValues, { firstName = '', lastName = '' }: Seller) {
  const { origin, ...address } = values.shippingAddressFrom
  const { city, country, state, zip } = address
  const way = getShippingWay(values)
  const publicData: ListingData = {
    location: { city: city ?? undefined, country, state, zip },
    ownShipping: way === 'pickUp',
    ownPlatformShipping: way === 'sellerPays',
    shippingPackage: values.shippingPackage,
    countryFrom: country?.toUpperCase() || 'US',
  }
  return {
    geolocation: isMoved(address) ? undefined : origin,
    publicData,
    privateData: { shippingAddressFrom: { ...address, name: `${firstName} ${lastName}` } },
  }
}
