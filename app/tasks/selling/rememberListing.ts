import type { ListingValues } from '../../domain/selling/listingValues.ts'
import { updateUser } from '../../store/users/user.ts'

const shipFromOf = ({ geolocation, privateData }: ListingValues) => {
  const address = privateData?.shippingAddressFrom
  return address && { shippingAddressFrom: { ...address, origin: geolocation } }
}

/** The next listing begins with what the last one said. */
export function rememberListing(values: ListingValues) {
  const { publicData, description = '' } = values
  const protectedData = { lastListingValues: { ...publicData, description }, ...shipFromOf(values) }
  return updateUser({ user: { protectedData } })
}

/** What is sold outside the app says nothing of the next listing, but whence it ships. */
export const rememberShipFrom = (values: ListingValues) => updateUser({ user: { protectedData: shipFromOf(values) } })
