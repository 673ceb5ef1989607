import { action } from './actions.ts'
import { selectMyUser } from './currentUserSelectors.ts'
import type { Ids } from './paging.ts'
import { reducer, type StoredError } from './reducer.ts'
import type { RootState } from './root.ts'
import { withoutWishes, type Wishes } from './wishes.ts'

/** Follows genera, or no longer: each by what the person wants of it. */
export const followGenera = action('FOLLOW_GENERA_REQUESTED', (wishes: Wishes) => ({ payload: { wishes } }))
export const generaFollowed = action('FOLLOW_GENERA_SUCCESS', (wishes: Wishes) => ({ wishes }))
export const followGeneraFailed = action('FOLLOW_GENERA_ERROR', (error: StoredError, wishes: Wishes) => ({
  error,
  wishes,
}))
/** A plant of the genus was looked at; whoever does so again and again is interested. */
export const visitGenus = action('GENUS_VISITED', (genus: string) => ({ payload: { genus } }))

/** Genera that the person just chose, or no longer wants, until that is saved. */
export const followedGenera = reducer<{ readonly wishes: Wishes }>({ wishes: {} }, ({ on }) => [
  on(followGenera, (now, { payload }) => ({ wishes: { ...now.wishes, ...payload.wishes } })),
  on([generaFollowed, followGeneraFailed], (now, { wishes }) => ({ wishes: withoutWishes(now.wishes, wishes) })),
])

const none: Ids = []
/** As they are stored. */
export const selectFollowedGenera = (state: RootState) =>
  (selectMyUser(state).privateData?.genusesFollowed as Ids | undefined) ?? none
/** As a button shows it. */
export const selectIsGenusFollowed = (genus: string) => (state: RootState) =>
  state.followedGenera.wishes[genus] ?? selectFollowedGenera(state).includes(genus)
