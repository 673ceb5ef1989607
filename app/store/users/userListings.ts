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

/** `rows` are those of them that are shown. */
export const selectUserListingsState = (userId: string, rows: number) => (state: RootState) =>
  listStateOf(listOf(state, userId), rows)

/** Nobody has asked for the first page yet, or none of those that came has anything to show. */
export const selectLacksListings = (userId: string, rows: number) => (state: RootState) => {
  const { isLoading, error, result, hasNextPage } = listOf(state, userId)
  return !isLoading && !error && (!result || (rows === 0 && hasNextPage === true))
}
