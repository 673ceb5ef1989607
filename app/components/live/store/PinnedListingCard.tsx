export const PinnedListingCard = () => null
