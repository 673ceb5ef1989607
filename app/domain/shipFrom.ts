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

/** Only parcels from the United States go by the marketplace's carriers. */
export const isFromAbroad = ({ country }: Pick<ShipFromAddress, 'country'>) =>
  Boolean(country) && country?.toUpperCase() !== 'US'

export const needsPackage = ({ ownShipping, shippingAddressFrom }: ShippingValues) =>
  !ownShipping && !isFromAbroad(shippingAddressFrom)

/** What a listing keeps of it: for everybody, and for the carrier alone. */
export function serializeShipping(values: ShippingValues, sellerName: string) {
  const { origin, ...address } = values.shippingAddressFrom
  const { city, country, state, zip } = address
  const isAbroad = isFromAbroad(address)
  const publicData: ListingData = {
    location: { city: city ?? undefined, country, state, zip },
    ownShipping: isAbroad || values.ownShipping,
    ownPlatformShipping: !isAbroad && values.ownPlatformShipping,
    shippingPackage: values.shippingPackage,
    countryFrom: country || 'US',
  }
  return { geolocation: origin, publicData, privateData: { shippingAddressFrom: { ...address, name: sellerName } } }
}
