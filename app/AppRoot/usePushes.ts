import { useCallback, useEffect, useState } from 'react'
import { onPushClick, onPushShown, type PushNotification, startPush } from '../device/notifications/push'
import { getNotificationNavigationParams } from '../navigation/links.ts'
import { openTarget } from './openTarget.ts'
import { refreshCurrentUser } from './refreshCurrentUser.ts'

const open = (notification: PushNotification | null) =>
  openTarget(getNotificationNavigationParams(notification?.additionalData ?? {}))

/** Opens clicked pushes; those that come while the app is in use are what its banner shows. */
export function usePushes() {
  const [notification, setNotification] = useState<PushNotification | null>(null)

  useEffect(() => {
    startPush()
    const stops = [
      onPushClick(open),
      onPushShown(shown => {
        refreshCurrentUser()
        setNotification(shown)
      }),
    ]
    return () => stops.forEach(stop => stop())
  }, [])

  const onHide = useCallback(() => setNotification(null), [])
  const onPress = () => {
    onHide()
    open(notification)
  }
  return { notification, onPress, onHide }
}
