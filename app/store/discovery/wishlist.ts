import { action } from '../actions.ts'
import { listStateOf, type ListState } from '../listState.ts'
import type { Ids, PageRequest } from '../paging.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { selectMyUser } from '../users/currentUserSelectors.ts'
import { withoutWishes, withWish, withWishes, type Wishes } from '../wishes.ts'

export const fetchMyWishlist = action('WISHLIST_REQUESTED', (payload: PageRequest = { isNewSearch: true }) => ({
  payload,
}))
/** `asked` names all that was asked for so far, also plants that are no longer there. */
export const wishlistLoaded = action('WISHLIST_SUCCESS', (listingsToView: Ids, asked = listingsToView) => ({
  listingsToView,
  asked,
}))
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
  readonly asked: Ids
  readonly request?: PageRequest
  readonly isLoadingHeart: boolean
  readonly errorOnHeart: StoredError | null
  readonly resultOfHeart: Result
  readonly wishes: Wishes
}
const initial: WishlistState = {
  ...idle,
  listingsToView: [],
  asked: [],
  isLoadingHeart: false,
  errorOnHeart: null,
  resultOfHeart: null,
  wishes: {},
}

export const wishListScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchMyWishlist,
    success: wishlistLoaded,
    failure: wishlistFailed,
    take: ['listingsToView', 'asked'],
  }),
  on(fetchMyWishlist, (_, { payload }) => ({ request: payload })),
  operation({
    request: updateMyWishlist,
    success: wishlistUpdated,
    failure: wishlistUpdateFailed,
    names: ['isLoadingHeart', 'errorOnHeart', 'resultOfHeart'],
    take: ['listingsToView'],
  }),
  on(updateMyWishlist, ({ wishes }, { payload }) => ({
    wishes: withWish(wishes, payload.listingId, payload.isLiked),
  })),
  on([wishlistUpdated, wishlistUpdateFailed], ({ wishes }, { settled }) => ({
    wishes: withoutWishes(wishes, settled),
  })),
])

const noIds: Ids = []
export const selectLikedListings = (state: RootState) => selectMyUser(state).publicData?.likedListings ?? noIds
/** What is saved, and what is about to be: what got its heart last comes first. */
export const selectSaved = (state: RootState) =>
  withWishes(selectLikedListings(state), state.WishListScreen.wishes).toReversed()
/** The saved listings whose records are there. A plant leaves at once: a late one would push others under the finger. */
export const selectShownWishlist = ({ WishListScreen: { listingsToView, wishes }, entities }: RootState) =>
  listingsToView.filter(id => id in entities.listings && wishes[id] !== false)
export function selectWishlistState(state: RootState): ListState {
  const { WishListScreen: list } = state
  const asked = new Set(list.asked)
  const hasNextPage = selectSaved(state).some(id => !asked.has(id))
  const now = listStateOf({ ...list, hasNextPage }, selectShownWishlist(state).length)
  if (now.shows === 'empty' && hasNextPage) return { shows: 'waiting' }
  // Whoever comes back to the page can go on in it while it is read again.
  const isReadAgain = now.shows === 'rowsFromBefore' && now.replacement === 'loading'
  return isReadAgain ? { shows: 'rows', end: hasNextPage ? 'more' : 'end' } : now
}
/** As the heart shows it. */
export const selectIsLiked = (listingId: string) => (state: RootState) =>
  state.WishListScreen.wishes[listingId] ?? selectLikedListings(state).includes(listingId)
