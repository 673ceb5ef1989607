import { fetchPublicListing } from '../../api/listings/listing.ts'
import { now } from '../../device/clock'
import { pendingNotifications } from '../../device/notifications/localNotifications'
import { listingLoaded } from '../../store/listings/listing.ts'
import { selectLiveShow } from '../../store/live/shows.ts'
import { setLiveReminderNotification, updateNotifications } from '../../store/reminders.ts'
import type { Task } from '../../store/runner.ts'
import type { AppWatcher } from '../watcher.ts'

/** The shows of which somebody is still to be reminded here. */
async function remindedShows() {
  const pending = await pendingNotifications()
  return new Set(pending.flatMap(({ id }) => /^live_[^_]+_(.+)$/.exec(id)?.[1] ?? []))
}

/** Of a show that is gone or over, nobody is reminded any more. */
function follow(task: Task, liveId: string, isGone = false) {
  const show = isGone ? undefined : selectLiveShow(liveId, task.state(), now())
  const { title = '', authorDisplayName = '', liveDate, isFinished } = show ?? { isFinished: true }
  task.put(setLiveReminderNotification(liveId, title, authorDisplayName, isFinished ? 0 : liveDate))
}

/** Reminders follow a show that its host moves: whatever the app hears of it, and how it stands at each return. */
export const showRemindersWatcher: AppWatcher = ({ lasting: { latest, every } }, { client }) => {
  latest(updateNotifications, async task => {
    for (const liveId of await task.wait(remindedShows())) {
      const { ok, status } = await task.run(fetchPublicListing(client, liveId))
      if (ok || status === 404) follow(task, liveId, !ok)
    }
  })
  every(listingLoaded, async (task, { id }) => {
    if (task.state().entities.listings[id]?.publicData.type !== 'live') return
    if ((await task.wait(remindedShows())).has(id)) follow(task, id)
  })
}
