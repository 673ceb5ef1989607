import { getMoney } from '../money.ts'
import type { Listing } from '../records/records.ts'
import { getCurrentAmount } from './listingPrice.ts'

/** What cards and lists show of a listing. */
export type ListingCardData = ReturnType<typeof getListingCard>

/** Neither sold out nor closed. */
export const isOnSale = ({ isSoldOut, isClosed }: ListingCardData) => !isSoldOut && !isClosed

/** The buyer pays no shipping for what can still be bought. */
export const shipsFree = (listing: ListingCardData) =>
  (listing.ownShipping || listing.ownPlatformShipping) && isOnSale(listing)

export function getListingCard(listing: Listing) {
  const { publicData } = listing
  return {
    _id: listing._id,
    title: listing.name,
    image: listing.images?.[0]?.url ?? '',
    createdAt: listing.createdAt,
    genus: publicData.genus,
    variegation: publicData.variegation,
    roots: publicData.rooted,
    country: publicData.shippingAddress?.country,
    city: publicData.location?.city,
    state: publicData.location?.state,
    publishOrRestockTimestamp: publicData.publishOrRestockTimestamp,

    listingType: publicData.type,
    currency: listing.price?.currency,
    /** The list price in dollars. */
    amount: listing.amount && getMoney(listing.amount),
    /** Cents, without fees. */
    currentAmount: getCurrentAmount(listing),
    auctionDate: publicData.auctionDate,
    /** Its seller has taken it down, or its auction is over. */
    isClosed: Boolean(
      listing.isClosed || listing.deleted || (publicData.type === 'auction' && publicData.closedAuction),
    ),
    inStock: publicData.inStock ?? true,
    isSoldOut: listing.isSoldOut,
    isQuickSell: publicData.isQuickSell ?? false,
    hasFullFeesForSeller: publicData.hasFullFeesForSeller ?? false,
    canPayWithKlarna: publicData.canPayWithKlarna,
    canMakeOffers: publicData.canMakeOffers && !publicData.isQuickSell,

    ownShipping: publicData.ownShipping ?? false,
    ownPlatformShipping: publicData.ownPlatformShipping ?? false,
    shipWorldwideFromOutdoorUs: publicData.shipWorldwideFromOutdoorUs ?? false,
    allowedShippingCountries: publicData.allowedShippingCountries,

    authorUserName: listing.authorUserName,
    authorIsVerified: listing.authorIsVerified,
    authorIsStarter: listing.authorIsStarter,
    authorIsIntl: listing.authorIsIntl,
  }
}
