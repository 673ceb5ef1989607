import type { Ids } from './paging.ts'

/**
 * What a person asked for by a heart or a follow button and what is not saved yet, by id: it is shown at once, and the
 * newest wish counts. A press says what it wants, so that a late record never turns it into its opposite.
 */
export type Wishes = Readonly<Record<string, boolean>>

export const withWish = (wishes: Wishes, id: string, isWished: boolean): Wishes => ({ ...wishes, [id]: isWished })

const chosen = (wishes: Wishes, isChosen: (id: string, isWished: boolean) => boolean): Wishes =>
  Object.fromEntries(Object.entries(wishes).filter(([id, isWished]) => isChosen(id, isWished)))

/** Once these are fulfilled or refused; a newer one that took the place of one of them stays. */
export const withoutWishes = (wishes: Wishes, settled: Wishes): Wishes =>
  chosen(wishes, (id, isWished) => settled[id] !== isWished)

/** Those that the list fulfils. */
export const fulfilledBy = (list: Ids, wishes: Wishes): Wishes =>
  chosen(wishes, (id, isWished) => list.includes(id) === isWished)

/** The list with what was wished of it: what is new comes last. */
export function withWishes(list: Ids, wishes: Wishes): Ids {
  const known = new Set(list)
  const added = Object.keys(wishes).filter(id => wishes[id] && !known.has(id))
  return [...list.filter(id => wishes[id] !== false), ...added]
}
