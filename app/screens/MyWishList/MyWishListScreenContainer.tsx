export const MyWishListScreenContainer = () => null
