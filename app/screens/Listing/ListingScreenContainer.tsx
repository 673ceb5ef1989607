export const ListingScreenContainer = () => null
