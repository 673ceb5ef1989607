import { useEffect } from 'react'
import { type NotificationEvent, onNotificationEvent } from '../device/localNotifications'
import { getNotificationNavigationParams } from '../navigation/links.ts'
import { holdTarget, openTarget } from './openTarget.ts'

const onPress =
  (open: typeof openTarget) =>
  ({ type, notification }: NotificationEvent) => {
    if (type === 'press') open(getNotificationNavigationParams(notification.data ?? {}))
  }

/** Opens what a pressed notification of the phone itself asks for. */
export function useNotifications() {
  useEffect(() => onNotificationEvent(onPress(openTarget), onPress(holdTarget)), [])
}
