import { appVersion } from '../device/appInfo'
import { now } from '../device/clock'
import {
  cancelNotification,
  type LocalNotification,
  pendingNotifications,
  repeatNotification,
  scheduleNotification,
} from '../device/notifications/localNotifications'
import { readJson, storage } from '../device/storage/storage'
import { favoriteGenusesNotificationId, feedTimes, INTERVAL_FEED_NOTIFICATION } from '../domain/discovery/feedTimes.ts'
import { followsAll, getGenusLabel } from '../domain/listings/genuses.ts'
import { tList } from '../i18n/t.ts'
import type { Task } from '../store/runner.ts'
import { storageKeys } from './storageKeys.ts'

interface FeedNotification extends LocalNotification {
  readonly data: { readonly screenNavigation: 'MyFeed'; readonly hour: number }
}

/** Says that this version of the app has made them. */
const madeKey = `${appVersion}_NOTIFICATIONS_ALREADY_SAVED`
export const isFeedMade = async () => (await storage.get(madeKey)) === 'true'

/** Who follows all genera would get a text that nobody reads. The first ones are the featured ones. */
export const generaToName = (followed: readonly string[]) => (followsAll(followed) ? followed.slice(0, 8) : followed)

/** Every text twice, which lasts for 72 days. Without a genus that has a name there is nothing to announce. */
function makeFeed(genuses: readonly string[], username: string): FeedNotification[] {
  const names = genuses.flatMap(genus => getGenusLabel(genus) ?? [])
  if (!names.length) return []
  const texts = tList('screen:notifications:favoriteGenuses', {
    username: username || 'Your',
    genus: names.at(-1),
    last2Genuses: names.slice(-2).join(', '),
    last3Genuses: names.slice(-3).join(', '),
    genuses: names.join(', '),
  })
  return [...texts, ...texts].map(({ title, body, hour }, index) => ({
    id: `${favoriteGenusesNotificationId}_${index}`,
    title,
    body,
    data: { screenNavigation: 'MyFeed', hour },
  }))
}

/** Calls off what is still to come of them. */
export async function cancelFeed() {
  const pending = (await pendingNotifications()).map(({ id }) => id)
  const feed = pending.filter(id => id.startsWith(favoriteGenusesNotificationId))
  await Promise.all([favoriteGenusesNotificationId, ...feed].map(cancelNotification))
}

/** Takes the place of all that were made before. They are only kept here: `refillFeed` schedules them. */
export async function replaceFeed(task: Task, genuses: readonly string[], username: string) {
  const feed = makeFeed(genuses, username)
  await task.wait(storage.set(storageKeys.feedNotifications, JSON.stringify(feed)))
  await task.wait(cancelFeed())
  if (!feed[1]) return
  const repeated = { ...feed[1], id: favoriteGenusesNotificationId }
  await task.wait(repeatNotification(repeated, feed.length * INTERVAL_FEED_NOTIFICATION))
  await task.wait(storage.set(madeKey, 'true'))
}

/** Schedules those that are not pending after those that are: they were shown, or an earlier try broke off. */
export async function refillFeed(task: Task) {
  const feed = ((await task.wait(readJson(storageKeys.feedNotifications))) ?? []) as FeedNotification[]
  const pending = new Map((await task.wait(pendingNotifications())).map(({ id, at }) => [id, at]))
  const missing = feed.filter(({ id }) => !pending.has(id))
  const last = Math.max(now(), ...feed.map(({ id }) => pending.get(id) ?? 0))
  const hours = missing.map(({ data }) => data.hour)
  for (const [index, at] of feedTimes(hours, last).entries()) await task.wait(scheduleNotification(missing[index]!, at))
}
