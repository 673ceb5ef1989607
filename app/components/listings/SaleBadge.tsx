import type { ListingCardData } from '../../domain/listings/listingCard.ts'
import { AuctionCountdownBadge } from './AuctionCountdownBadge.tsx'
import { ClosedBadge, SoldOutBadge } from './statusBadges.tsx'

/** How the sale stands; a plant that simply can be bought has none. */
export const SaleBadge = ({ listing }: { listing: ListingCardData }) => {
  if (listing.isClosed) return <ClosedBadge />
  if (listing.listingType === 'auction') return <AuctionCountdownBadge auctionDate={listing.auctionDate} />
  return listing.isSoldOut && <SoldOutBadge />
}
