import type { ListingValues } from '../domain/listingValues.ts'
import type { ShipFromAddress } from '../domain/shipFrom.ts'
import { updateUser } from '../store/user.ts'

/** The next listing begins with what the last one said. */
export function rememberListing({ publicData, description = '', geolocation, privateData }: ListingValues) {
  const { shippingAddress: _shippingAddress, ...lastListingValues } = publicData ?? {}
  const address = privateData?.shippingAddressFrom as ShipFromAddress | undefined
  const protectedData = {
    lastListingValues: { ...lastListingValues, description },
    ...(address && { shippingAddressFrom: { ...address, origin: geolocation } }),
  }
  return updateUser({ user: { protectedData } })
}
