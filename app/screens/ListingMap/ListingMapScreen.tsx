export const ListingMapScreen = () => null
