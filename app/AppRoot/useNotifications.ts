import { useEffect } from 'react'
import { logOpenNotification } from '../device/monitoring/analytics'
import { type NotificationEvent, onNotificationEvent } from '../device/notifications/localNotifications'
import { favoriteGenusesNotificationId } from '../domain/discovery/feedTimes.ts'
import { store } from '../main.ts'
import { getNotificationNavigationParams } from '../navigation/links.ts'
import { updateNotifications } from '../store/reminders.ts'
import { holdTarget, openTarget } from './openTarget.ts'

const hear =
  (open: typeof openTarget) =>
  ({ type, notification }: NotificationEvent) => {
    if (type === 'press') {
      logOpenNotification(notification.id)
      open(getNotificationNavigationParams(notification.data ?? {}))
    } else if (notification.id.startsWith(favoriteGenusesNotificationId)) store.dispatch(updateNotifications())
  }

/** Opens what a pressed notification of the phone itself asks for; one of the feed that came gets its next turn. */
export function useNotifications() {
  useEffect(() => onNotificationEvent(hear(openTarget), hear(holdTarget)), [])
}
