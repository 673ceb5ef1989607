import { cancelNotification, pendingNotifications } from '../../device/notifications/localNotifications'
import { getTimestamp } from '../../domain/time/dateTime.ts'
import { resourceListingsLoaded } from '../../store/discovery/foundListings.ts'
import { fetchListing, listingFailed, listingLoaded } from '../../store/listings/listing.ts'
import { setLiveReminderNotification, updateNotifications } from '../../store/reminders.ts'
import { remindedShow, tellReminded } from '../reminders.ts'
import type { AppWatcher } from '../watcher.ts'

/** The clocks of a device and of the services drift apart a little. */
const doubt = 60_000

/** A host may put off a show, or call it off: what reminds of it follows, at the latest when the app is opened again. */
export const showRemindersWatcher: AppWatcher = ({ lasting: { inTurn, latest } }) => {
  latest(updateNotifications, async task => {
    const pending = await task.wait(pendingNotifications())
    const shows = new Set(pending.flatMap(one => remindedShow(one)?.liveId ?? []))
    for (const liveId of shows) task.put(fetchListing(liveId, false, true))
    await tellReminded(task)
  })

  inTurn([listingLoaded, listingFailed, resourceListingsLoaded], async task => {
    for (const pending of await task.wait(pendingNotifications())) {
      const { liveId = '', startsAt = 0 } = remindedShow(pending) ?? {}
      const show = task.state().entities.listings[liveId]
      if (!show) continue
      const { liveDate, isFinished } = show.publicData
      const now = getTimestamp(liveDate)
      if (show.deleted || isFinished || now === null) await task.wait(cancelNotification(pending.id))
      else if (Math.abs(now - startsAt) > doubt)
        task.put(setLiveReminderNotification(liveId, show.title ?? '', show.authorUserName ?? '', now))
    }
  })
}
