import { now } from '../device/clock'
import { logAddToFavoriteGenuses } from '../device/monitoring/analytics'
import {
  canSchedule,
  cancelNotification,
  type LocalNotification,
  type PendingNotification,
  pendingNotifications,
  scheduleNotification,
} from '../device/notifications/localNotifications'
import { getTimestamp } from '../domain/time/dateTime.ts'
import { t, type Values } from '../i18n/t.ts'
import * as reminders from '../store/reminders.ts'
import type { Task } from '../store/runner.ts'
import { currentUserLoaded } from '../store/users/currentUser.ts'
import { selectCurrentUserUserName } from '../store/users/currentUserSelectors.ts'
import { generaToName, isFeedMade, refillFeed, replaceFeed } from './feedNotifications.ts'
import type { AppWatcher } from './watcher.ts'

/** How long before the end of an auction or the start of a live show each comes. */
const remindersOf = {
  auction: [
    { key: '24h', minutes: 1440, text: 'screen:notifications:AuctionReminder24h' },
    { key: '1h', minutes: 60, text: 'screen:notifications:AuctionReminder1h' },
    { key: '30m', minutes: 30, text: 'screen:notifications:AuctionReminder30m' },
  ],
  live: [
    { key: '24h', minutes: 1440, text: 'screen:notifications:LiveReminder24h' },
    { key: '1h', minutes: 60, text: 'screen:notifications:LiveReminder1h' },
  ],
} as const

const minute = 60_000

/** The live show of which a pending notification reminds, and the start for which it was made. */
export function remindedShow({ id, at }: PendingNotification) {
  const kind = remindersOf.live.find(({ key }) => id.startsWith(`live_${key}_`))
  return kind && { liveId: id.slice(`live_${kind.key}_`.length), startsAt: at + kind.minutes * minute }
}

/** Buttons tell whoever has asked to be reminded. */
export async function tellReminded(task: Task) {
  const pending = await task.wait(pendingNotifications())
  task.put(reminders.showsReminded([...new Set(pending.flatMap(one => remindedShow(one)?.liveId ?? []))]))
}

/** One that was scheduled before follows the present time of the event; one that would be late is dropped. */
async function remind(
  kind: keyof typeof remindersOf,
  subjectId: string,
  time: reminders.Moment,
  values: Values,
  data: LocalNotification['data'],
) {
  const event = getTimestamp(time)
  if (event === null || !(await canSchedule())) return
  await Promise.all(
    remindersOf[kind].map(({ key, minutes, text }) => {
      const id = `${kind}_${key}_${subjectId}`
      const at = event - minutes * minute
      if (!(at > now())) return cancelNotification(id)
      return scheduleNotification({ id, title: t(`${text}Title`, values), body: t(`${text}Body`, values), data }, at)
    }),
  )
}

export const remindersWatcher: AppWatcher = ({ latest, every, inTurn }) => {
  inTurn([reminders.setFavoriteGenusesNotification, reminders.updateNotifications], async (task, action) => {
    // `upgradeNotifications` makes up for it when the feed is next opened.
    if (!(await task.wait(canSchedule()))) return
    if (!('payload' in action)) return refillFeed(task)
    const { genuses, username } = action.payload
    await replaceFeed(task, genuses, username)
    await refillFeed(task)
    logAddToFavoriteGenuses(genuses)
  })

  latest(reminders.upgradeNotifications, async task => {
    if (await task.wait(isFeedMade())) return
    if (!task.state().entities.myUser.id) await task.take(currentUserLoaded)
    const { privateData } = task.state().entities.myUser
    const followed = (privateData?.genusesFollowed ?? []) as readonly string[]
    const username = selectCurrentUserUserName(task.state())
    if (followed.length) task.put(reminders.setFavoriteGenusesNotification(generaToName(followed), username))
  })

  every(reminders.setAuctionEndingReminderNotification, (task, { payload: { listingId, listingName, endsAt } }) => {
    const navigationParams = JSON.stringify({ screen: 'Listing', params: { listingId } })
    const data = { screenNavigation: 'Listing', navigationParams }
    return task.wait(remind('auction', listingId, endsAt, { listingName }, data))
  })

  every(
    reminders.setLiveReminderNotification,
    async (task, { payload: { liveId, listingName, hostName, startsAt } }) => {
      const data = { screenNavigation: 'LiveSessionWaiting', navigationParams: JSON.stringify({ liveId }) }
      await task.wait(remind('live', liveId, startsAt, { listingName, name: hostName }, data))
      await tellReminded(task)
    },
  )
}
