import { action } from './actions.ts'
import type { Ids } from './paging.ts'
import { reducer } from './reducer.ts'

/** As records carry it. */
export type Moment = Date | string | number | null | undefined

/** Announces the feed of these genera from now on; without any, nothing more. */
export const setFavoriteGenusesNotification = action(
  'SET_FAVORITE_GENUSES_NOTIFICATION_REQUESTED',
  (genuses: readonly string[] = [], username = '') => ({ payload: { genuses, username } }),
)
/** Puts the feed notifications that have come back to the end of their queue. */
export const updateNotifications = action('UPDATE_LOCAL_NOTIFICATION_REQUESTED')
/** Makes the feed notifications anew, once a version of the app. */
export const upgradeNotifications = action('UPGRADE_LOCAL_NOTIFICATION_REQUESTED')

export const setAuctionEndingReminderNotification = action(
  'SET_AUCTION_ENDING_REMINDER_NOTIFICATION_REQUESTED',
  (listingId: string, listingName: string, endsAt: Moment) => ({ payload: { listingId, listingName, endsAt } }),
)
export const setLiveReminderNotification = action(
  'SET_LIVE_REMINDER_NOTIFICATION_REQUESTED',
  (liveId: string, listingName: string, hostName: string, startsAt: Moment) => ({
    payload: { liveId, listingName, hostName, startsAt },
  }),
)
/** The live shows of which this device will remind. */
export const showsReminded = action('LIVE_REMINDERS_KNOWN', (ids: Ids) => ({ ids }))

export const remindedShows = reducer<{ readonly ids: Ids }>({ ids: [] }, ({ on }) => [
  on(showsReminded, (_, { ids }) => ({ ids })),
])
