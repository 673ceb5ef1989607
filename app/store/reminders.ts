import { action } from './actions.ts'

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
