import { action } from './actions.ts'
import type { Ids } from './paging.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

export const fetchMyWishlist = action('WISHLIST_REQUESTED')
export const wishlistLoaded = action('WISHLIST_SUCCESS', (listingsToView: Ids) => ({ listingsToView }))
export const wishlistFailed = failure('WISHLIST_ERROR')
/** Likes a listing, or no longer. */
export const updateMyWishlist = action(
  'UPDATE_WISHLIST_REQUESTED',
  (listingId: string, removeFromCartMaybe = false) => ({ payload: { listingId, removeFromCartMaybe } }),
)
export const wishlistUpdated = action('UPDATE_WISHLIST_SUCCESS', (listingsToView: Ids) => ({ listingsToView }))
export const wishlistUpdateFailed = failure('UPDATE_WISHLIST_ERROR')

export interface WishlistState extends Operation {
  readonly listingsToView: Ids
}

export const wishListScreen = reducer<WishlistState>({ ...idle, listingsToView: [] }, ({ operation }) => [
  operation({
    request: [fetchMyWishlist, updateMyWishlist],
    success: [wishlistLoaded, wishlistUpdated],
    failure: [wishlistFailed, wishlistUpdateFailed],
    take: ['listingsToView'],
  }),
])
