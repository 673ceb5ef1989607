import { action } from './actions.ts'
import { selectMyUser } from './currentUserSelectors.ts'
import type { Ids } from './paging.ts'
import { reducer, type StoredError } from './reducer.ts'
import type { RootState } from './root.ts'
import type { Wishes } from './wishes.ts'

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
  // A newer wish that took its place stays.
  on([generaFollowed, followGeneraFailed], (now, { wishes }) => ({
    wishes: Object.fromEntries(Object.entries(now.wishes).filter(([genus, isWished]) => wishes[genus] !== isWished)),
  })),
])

/** The genera with what was wished of them: what is new comes last. */
export function withWishes(genera: Ids, wishes: Wishes): Ids {
  const known = new Set(genera)
  const added = Object.keys(wishes).filter(genus => wishes[genus] && !known.has(genus))
  return [...genera.filter(genus => wishes[genus] !== false), ...added]
}

const none: Ids = []
/** As they are stored. */
export const selectFollowedGenera = (state: RootState) =>
  (selectMyUser(state).privateData?.genusesFollowed as Ids | undefined) ?? none
/** As a button shows it. */
export const selectIsGenusFollowed = (genus: string) => (state: RootState) =>
  state.followedGenera.wishes[genus] ?? selectFollowedGenera(state).includes(genus)
