export const SellerBlock = (_: { listingId: string }) => null
