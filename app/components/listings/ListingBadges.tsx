/*
 * Gathers the badges for a photo's corner from one listing: the state of the sale, free shipping
 * and, outside of search results, where it ships to.
 */
import { type ListingCardData, shipsFree } from '../../domain/listings/listingCard.ts'
import { PhotoCorner } from './PhotoCorner.tsx'
import { SaleBadge } from './SaleBadge.tsx'
import { FreeShippingBadge, ShippingRegionBadge } from './statusBadges.tsx'

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** How things stand with a plant, over the corner of its photo. */
export const ListingBadges = ({ listing, isResult }: Props) => {
  const { allowedShippingCountries } = listing
  // Worldwide shipping wins over a list of countries, and a missing or empty list does not count
  // as regional.
  const isRegional = !listing.shipWorldwideFromOutdoorUs && Boolean(allowedShippingCountries?.length)
  return (
    <PhotoCorner>
      <SaleBadge listing={listing} />
      {shipsFree(listing) && <FreeShippingBadge />}
      {!isResult && <ShippingRegionBadge isRegional={isRegional} />}
    </PhotoCorner>
  )
}
