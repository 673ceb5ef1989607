export const SellersResultsScreenContainer = () => null
