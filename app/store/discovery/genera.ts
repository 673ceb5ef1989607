import { createSelector } from '@reduxjs/toolkit'
import { action } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { failure, reducer, type StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { selectMyUser } from '../users/currentUserSelectors.ts'
import { withoutWishes, withWishes, type Wishes } from '../wishes.ts'

/** Follows genera, or no longer: each by what the person wants of it. What could not be saved before goes along. */
export const followGenera = action('FOLLOW_GENERA_REQUESTED', (wishes: Wishes = {}) => ({ payload: { wishes } }))
export const generaFollowed = action('FOLLOW_GENERA_SUCCESS', (wishes: Wishes) => ({ wishes }))
export const followGeneraFailed = failure('FOLLOW_GENERA_ERROR')
/** A plant of the genus was looked at; whoever does so again and again is interested. */
export const visitGenus = action('GENUS_VISITED', (genus: string) => ({ payload: { genus } }))

interface FollowedGenera {
  /** What the person just chose, or no longer wants, until that is saved. */
  readonly wishes: Wishes
  /** Why it could not be; the choice is kept for another try. */
  readonly error: StoredError | null
}

export const followedGenera = reducer<FollowedGenera>({ wishes: {}, error: null }, ({ on }) => [
  on(followGenera, (now, { payload }) => ({ wishes: { ...now.wishes, ...payload.wishes }, error: null })),
  on(generaFollowed, (now, { wishes }) => ({ wishes: withoutWishes(now.wishes, wishes), error: null })),
  on(followGeneraFailed, (_, { error }) => ({ error })),
])

const none: Ids = []
/** As they are stored. */
export const selectFollowedGenera = (state: RootState) => selectMyUser(state).privateData?.genusesFollowed ?? none
/** As the person chose them, whether or not that is saved. */
export const selectChosenGenera = createSelector(
  selectFollowedGenera,
  ({ followedGenera }: RootState) => followedGenera.wishes,
  withWishes,
)
/** As a button shows it, which offers another try when the choice could not be saved. */
export const selectIsGenusFollowed =
  (genus: string) =>
  (state: RootState): boolean =>
    (state.followedGenera.error ? selectFollowedGenera : selectChosenGenera)(state).includes(genus)
