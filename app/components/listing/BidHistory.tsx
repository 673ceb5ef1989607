/** The bids on an auction: the newest two, and all of them in a sheet. */
export const BidHistory = (_: { listingId: string }) => null
