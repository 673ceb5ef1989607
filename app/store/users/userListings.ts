import { listStateOf } from '../listState.ts'
import type { RootState } from '../root.ts'

/** What is kept of somebody's listings, as other slices keep their one list. */
function listOf({ user }: RootState, userId: string) {
  const { listingsEndCursor = 1, hasNextPage } = user.pages[userId] ?? {}
  // The page of a plant may have brought a few already, which are no page to go on from.
  const isBegun = listingsEndCursor > 1
  return {
    isLoading: user.isLoadingListings[userId] ?? false,
    error: user.errorsOfListings[userId] ?? null,
    result: isBegun ? ('success' as const) : null,
    hasNextPage,
    request: {},
  }
}

export const selectUserListingsState = (userId: string) => (state: RootState) =>
  listStateOf(listOf(state, userId), state.user.pages[userId]?.listingsToView.length ?? 0)

/** Nobody has asked for the first page yet. */
export const selectLacksListings = (userId: string) => (state: RootState) => {
  const { isLoading, error, result } = listOf(state, userId)
  return !isLoading && !error && !result
}
