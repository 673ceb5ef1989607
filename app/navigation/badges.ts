import { createSelector } from '@reduxjs/toolkit'
import { now } from '../device/clock'
import type { RootState } from '../store/root.ts'

export type Badge = number | string | undefined

const most = 9

/** How many listings of the feed are newer than the last visit; above nine it stops counting. */
export const selectMyFeedBadge = createSelector(
  (state: RootState) => state.App.lastVisitedAt,
  (state: RootState) => state.MyFeedScreen.listingsToView,
  (state: RootState) => state.entities.listings,
  (lastVisitedAt, ids, listings): Badge => {
    const since = Date.parse(lastVisitedAt ?? '') || now()
    const isNew = (id: string) => instantOf(listings[id]?.publicData.publishOrRestockTimestamp) > since
    const count = [...new Set(ids)].filter(isNew).length
    return count > most ? `${most}+` : count || undefined
  },
)

/** Epoch milliseconds or ISO text; anything else lies before every visit. */
const instantOf = (time: unknown) =>
  typeof time === 'number' || typeof time === 'string' ? new Date(time).getTime() : NaN
