import * as Notifications from 'expo-notifications'
import { fromDeviceTime, toDeviceTime } from '../clock.ts'
import { reportError } from '../monitoring/crash'
import { isAndroid } from '../platform'

export interface LocalNotification {
  readonly id: string
  readonly title?: string | null
  readonly body?: string | null
  readonly data?: Readonly<Record<string, unknown>> | null
}
export interface NotificationEvent {
  readonly type: 'delivered' | 'press'
  readonly notification: LocalNotification
}
export interface PendingNotification {
  readonly id: string
  readonly at: number
}
type Listener = (event: NotificationEvent) => void

/** Pushes pass here too, but the push service answers for them. */
const isLocal = ({ request }: Notifications.Notification) =>
  (request.trigger as { type?: string } | null)?.type !== 'push'

const eventOf = (type: NotificationEvent['type'], { request }: Notifications.Notification): NotificationEvent => ({
  type,
  notification: { id: request.identifier, title: request.content.title, data: request.content.data },
})

/** `background` hears of the press that started the app, `foreground` of all that comes while it runs. */
export function onNotificationEvent(foreground: Listener, background: Listener): () => void {
  const delivered = Notifications.addNotificationReceivedListener(notification => {
    if (isLocal(notification)) foreground(eventOf('delivered', notification))
  })
  const pressed = Notifications.addNotificationResponseReceivedListener(({ notification }) => {
    Notifications.clearLastNotificationResponse()
    if (isLocal(notification)) foreground(eventOf('press', notification))
  })
  const first = Notifications.getLastNotificationResponse()?.notification
  // A phone may keep the program and draw the app anew: what was opened once must not open again.
  Notifications.clearLastNotificationResponse()
  if (first && isLocal(first)) background(eventOf('press', first))
  return () => {
    delivered.remove()
    pressed.remove()
  }
}

/** Not every launcher shows a count; that is no failure. */
export const setBadgeCount = (count: number): Promise<boolean> =>
  Notifications.setBadgeCountAsync(count).catch(() => false)

const channelId = 'fql_alert_channel'
if (isAndroid) {
  const importance = Notifications.AndroidImportance.DEFAULT
  const channel = { name: 'Fernquill Alerts', importance, enableVibrate: true }
  Notifications.setNotificationChannelAsync(channelId, channel).catch(reportError)
}

/** Whether the person lets the app show any. */
export const mayNotify = async (): Promise<boolean> => (await Notifications.getPermissionsAsync()).granted

/** An iPhone refuses them until the person allows notifications; Android takes them, and shows none. */
export const canSchedule = async (): Promise<boolean> => isAndroid || mayNotify()

/**
 * Shows it at that time, whether or not the app is open then; a pending one of the same id is replaced.
 * The permission is the one that pushes have asked for. An iPhone keeps only the 64 that come soonest.
 */
export async function scheduleNotification({ id, title, body, data }: LocalNotification, at: number): Promise<void> {
  const date = toDeviceTime(at)
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    // An iPhone later tells how long a pending one had to wait, but not since when.
    content: { title, body, data: { ...data, date } },
    trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId },
  })
}

/** Shows it again and again, for who never opens the app. Only iPhones do: on Android nothing happens. */
export async function repeatNotification({ id, title, body, data }: LocalNotification, days: number): Promise<void> {
  if (isAndroid) return
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: { title, body, data: { ...data } },
    trigger: { type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds: days * 86_400, repeats: true },
  })
}

/** What is still to come at a certain time. After a forced stop, Android also lists what it never showed. */
export async function pendingNotifications(): Promise<PendingNotification[]> {
  const requests = await Notifications.getAllScheduledNotificationsAsync()
  return requests.flatMap(({ identifier: id, content }) => {
    const date = content.data?.date
    return typeof date === 'number' && date > Date.now() ? [{ id, at: fromDeviceTime(date) }] : []
  })
}

export const cancelNotification = (id: string): Promise<void> => Notifications.cancelScheduledNotificationAsync(id)
