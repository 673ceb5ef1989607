export const wishlist = {
  Title: 'My Favorites',
  NotSaved: 'Your favorites could not be saved. Please try again.',
} as const
