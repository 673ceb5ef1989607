import type { RootState } from '../store/root.ts'
import { selectNumberOfNew } from '../store/myFeed.ts'

export type Badge = number | string | undefined

const most = 9

/** How many listings of the feed are newer than the last visit; above nine it stops counting. */
export const selectMyFeedBadge = (state: RootState): Badge => {
  const count = selectNumberOfNew(state)
  return count > most ? `${most}+` : count || undefined
}
