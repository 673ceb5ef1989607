export const wishlist = {
  Title: 'My Favorites',
} as const
