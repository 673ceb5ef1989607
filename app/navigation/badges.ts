import { createSelector } from '@reduxjs/toolkit'
import { isUnread } from '../domain/orders/conversations.ts'
import { selectNumberOfNew } from '../store/discovery/myFeed.ts'
import type { RootState } from '../store/root.ts'
import { selectCurrentUserId, selectMessagesBadge } from '../store/users/currentUserSelectors.ts'

export type Badge = number | string | undefined

const most = 9

/** How many listings of the feed are newer than the last visit; above nine it stops counting. */
export const selectMyFeedBadge = (state: RootState): Badge => {
  const count = selectNumberOfNew(state)
  return count > most ? `${most}+` : count || undefined
}

/** Whoever opens one chat has no count any more, but may have others to read. */
export const selectMessagesCount = createSelector(
  [selectMessagesBadge, selectCurrentUserId, ({ entities }: RootState) => entities.bookings],
  (badge = 0, myId, orders): Badge => {
    const unread = Object.values(orders).filter(order =>
      isUnread(order, order.providerId === myId ? 'provider' : 'customer'),
    )
    return Math.max(badge, unread.length) || undefined
  },
)
