import { formatCountry } from '../../domain/countries.ts'
import type { ListingData } from '../../domain/records/listingData.ts'
import { useSelector } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'

/** Profiles say nothing of a place: the newest listing that does speaks for its seller. */
const fromListings =
  (userId: string, read: (listing: ListingData) => string | undefined) =>
  ({ user, entities }: RootState) => {
    for (const id of user.pages[userId]?.listingsToView ?? []) {
      const found = read(entities.listings[id]?.publicData ?? {})
      if (found) return found
    }
    return undefined
  }

const townOf = ({ location: { city, state } = {} }: ListingData) => (city && state ? `${city}, ${state}` : undefined)
const countryOf = ({ location, shippingAddress }: ListingData) => location?.country ?? shippingAddress?.country

export const usePlaceOfSale = (userId: string) => ({
  town: useSelector(fromListings(userId, townOf)),
  country: formatCountry(useSelector(fromListings(userId, countryOf))),
})
