export const SearchListingsResultsScreenContainer = () => null
