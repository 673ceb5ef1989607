/** Who sells a listing, in a line that opens their page. */
export const ListingSellerInfo = (_: { listingId: string; isSmall?: boolean }) => null
