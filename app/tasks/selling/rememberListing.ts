import type { ListingValues } from '../../domain/selling/listingValues.ts'
import { isWholeAddress } from '../../domain/selling/shipFrom.ts'
import { updateUser } from '../../store/users/user.ts'

/** A draft may lack it: then the one before still counts. */
const shipFromOf = ({ geolocation, privateData }: ListingValues) => {
  const address = privateData?.shippingAddressFrom
  return address && isWholeAddress(address) ? { shippingAddressFrom: { ...address, origin: geolocation } } : {}
}

/** The next listing begins with what the last one said. */
export function rememberListing(values: ListingValues) {
  const { publicData, description = '' } = values
  const protectedData = { lastListingValues: { ...publicData, description }, ...shipFromOf(values) }
  return updateUser({ user: { protectedData } })
}

/** What is sold outside the app says nothing of the next listing, but whence it ships. */
export const rememberShipFrom = (values: ListingValues) => updateUser({ user: { protectedData: shipFromOf(values) } })
