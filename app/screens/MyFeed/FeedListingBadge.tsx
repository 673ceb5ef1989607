import { PhotoCorner } from '../../components/listings/PhotoCorner.tsx'
import { SaleBadge } from '../../components/listings/SaleBadge.tsx'
import type { ListingCardData } from '../../domain/listings/listingCard.ts'

/** How the sale stands, over the corner of the photo. */
export const FeedListingBadge = ({ listing }: { listing: ListingCardData }) => (
  <PhotoCorner>
    <SaleBadge listing={listing} />
  </PhotoCorner>
)
