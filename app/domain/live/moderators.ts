import type { LiveModerator, LiveModerators } from '../records/showData.ts'

export interface ModeratorChange {
  readonly added?: readonly LiveModerator[]
  /** Ids. */
  readonly removed?: readonly string[]
}

/** Several devices may name moderators at once: each says only whom it added or removed. */
export function withModerators(
  now: LiveModerators = {},
  { added = [], removed = [] }: ModeratorChange,
): LiveModerators {
  const kept = Object.entries(now).filter(([id, known]) => known && !removed.includes(id))
  return { ...Object.fromEntries(kept), ...Object.fromEntries(added.map(one => [one.id, one])) }
}

/** The same change, but for what was last decided about somebody. */
export const withDecision = (
  { added = [], removed = [] }: ModeratorChange,
  one: LiveModerator,
  isWanted: boolean,
): ModeratorChange => ({
  added: [...added.filter(({ id }) => id !== one.id), ...(isWanted ? [one] : [])],
  removed: [...removed.filter(id => id !== one.id), ...(isWanted ? [] : [one.id])],
})
