export const SimilarListingsCarousel = (_: { listingId: string }) => null
