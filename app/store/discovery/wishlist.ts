import { action } from '../actions.ts'
import { listStateOf } from '../listState.ts'
import type { Ids } from '../paging.ts'
import { failure, idle, reducer, type Operation, type StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { selectMyUser } from '../users/currentUserSelectors.ts'
import { withoutWishes, withWish, type Wishes } from '../wishes.ts'

export const fetchMyWishlist = action('WISHLIST_REQUESTED')
export const wishlistLoaded = action('WISHLIST_SUCCESS', (listingsToView: Ids) => ({ listingsToView }))
export const wishlistFailed = failure('WISHLIST_ERROR')
/** Likes a listing, or no longer. */
export const updateMyWishlist = action('UPDATE_WISHLIST_REQUESTED', (listingId: string, isLiked: boolean) => ({
  payload: { listingId, isLiked },
}))
/** `settled` are the hearts that were saved, or could not be. */
export const wishlistUpdated = action('UPDATE_WISHLIST_SUCCESS', (listingsToView: Ids, settled: Wishes) => ({
  listingsToView,
  settled,
}))
export const wishlistUpdateFailed = action('UPDATE_WISHLIST_ERROR', (error: StoredError, settled: Wishes) => ({
  error,
  settled,
}))

export interface WishlistState extends Operation {
  readonly listingsToView: Ids
  readonly wishes: Wishes
}

export const wishListScreen = reducer<WishlistState>(
  { ...idle, listingsToView: [], wishes: {} },
  ({ on, operation }) => [
    operation({
      request: [fetchMyWishlist, updateMyWishlist],
      success: [wishlistLoaded, wishlistUpdated],
      failure: [wishlistFailed, wishlistUpdateFailed],
      take: ['listingsToView'],
    }),
    on(updateMyWishlist, ({ wishes }, { payload }) => ({
      wishes: withWish(wishes, payload.listingId, payload.isLiked),
    })),
    on([wishlistUpdated, wishlistUpdateFailed], ({ wishes }, { settled }) => ({
      wishes: withoutWishes(wishes, settled),
    })),
  ],
)

const noIds: Ids = []
export const selectLikedListings = (state: RootState) => selectMyUser(state).publicData?.likedListings ?? noIds
/** The saved listings whose records are there. A plant leaves at once: a late one would push others under the finger. */
export const selectShownWishlist = ({ WishListScreen: { listingsToView, wishes }, entities }: RootState) =>
  listingsToView.filter(id => id in entities.listings && wishes[id] !== false)
export function selectWishlistState(state: RootState) {
  const { WishListScreen: list, entities } = state
  // A heart pressed elsewhere names listings that were never read.
  const isReading = list.isLoading && !list.listingsToView.every(id => id in entities.listings)
  return listStateOf(list, isReading ? 0 : selectShownWishlist(state).length)
}
/** As the heart shows it. */
export const selectIsLiked = (listingId: string) => (state: RootState) =>
  state.WishListScreen.wishes[listingId] ?? selectLikedListings(state).includes(listingId)
