import type { ListingData, ShippingPackage } from './listingData.ts'
import type { AddressValue } from './place.ts'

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

const needed = ['street1', 'city', 'state', 'zip', 'country'] as const
/** Whether a carrier finds it. Old ones may lack anything. */
export const isWholeAddress = (address: ShipFromAddress) => needed.every(part => address[part]?.trim())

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

/** What a listing keeps of it: for everybody, and for the carrier alone. */
export function serializeShipping(values: ShippingValues, sellerName: string) {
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
  return { geolocation: origin, publicData, privateData: { shippingAddressFrom: { ...address, name: sellerName } } }
}
