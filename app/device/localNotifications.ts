import * as Notifications from 'expo-notifications'

export interface LocalNotification {
  readonly id: string
  readonly title?: string | null
  readonly data?: Readonly<Record<string, unknown>> | null
}
export interface NotificationEvent {
  readonly type: 'delivered' | 'press'
  readonly notification: LocalNotification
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
