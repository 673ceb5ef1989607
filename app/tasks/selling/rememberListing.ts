import type { MyUser } from '../../domain/records/records.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import { isWholeAddress, isWholeBox } from '../../domain/selling/shipFrom.ts'
import { updateUser } from '../../store/users/user.ts'

/** A draft may lack it: then the one before still counts. */
const shipFromOf = ({ geolocation, privateData }: ListingValues) => {
  const address = privateData?.shippingAddressFrom
  return address && isWholeAddress(address) ? { shippingAddressFrom: { ...address, origin: geolocation } } : {}
}

/** The next listing begins with what the last one said, and with the box of the one before where it had none. */
export function rememberListing(values: ListingValues, { protectedData: known }: Pick<MyUser, 'protectedData'>) {
  const { publicData, description = '' } = values
  const { shippingPackage } =
    [publicData, known?.lastListingValues].find(last => isWholeBox(last?.shippingPackage)) ?? {}
  const protectedData = {
    lastListingValues: { ...publicData, description, shippingPackage },
    ...shipFromOf(values),
  }
  return updateUser({ user: { protectedData } })
}

/** What is sold outside the app says nothing of the next listing, but whence it ships. */
export const rememberShipFrom = (values: ListingValues) => updateUser({ user: { protectedData: shipFromOf(values) } })
