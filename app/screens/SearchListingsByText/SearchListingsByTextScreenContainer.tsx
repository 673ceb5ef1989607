export const SearchListingsByTextScreenContainer = () => null
