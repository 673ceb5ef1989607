import {
  LogLevel,
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  OneSignal,
} from 'react-native-onesignal'
import { settings } from '../../settings.ts'

export interface PushNotification {
  readonly title?: string
  readonly body?: string
  /** What the sender put in for the app; not yet checked. */
  readonly additionalData?: Readonly<Record<string, unknown>> | null
}

/** The service refuses every call before it was started, and it cannot start without its id. */
const service = settings.pushAppId ? OneSignal : undefined
export const hasPush = service !== undefined

export function startPush() {
  if (!service || !settings.pushAppId) return
  service.Debug.setLogLevel(LogLevel.Verbose)
  service.initialize(settings.pushAppId)
}

export function onPushClick(listener: (notification: PushNotification) => void): () => void {
  const clicked = ({ notification }: NotificationClickEvent) => listener(notification as PushNotification)
  service?.Notifications.addEventListener('click', clicked)
  return () => service?.Notifications.removeEventListener('click', clicked)
}

/** For pushes that come while the app is in use: the app shows them itself, not the system. */
export function onPushShown(listener: (notification: PushNotification) => void): () => void {
  const shown = (event: NotificationWillDisplayEvent) => {
    event.preventDefault()
    listener(event.getNotification() as PushNotification)
  }
  service?.Notifications.addEventListener('foregroundWillDisplay', shown)
  return () => service?.Notifications.removeEventListener('foregroundWillDisplay', shown)
}

export const askPushPermission = async (): Promise<boolean> =>
  (await service?.Notifications.requestPermission(false)) ?? false

export const logInToPush = (userId: string) => service?.login(userId)
export const logOutOfPush = () => service?.logout()
export const addPushAlias = (userId: string) => service?.User.addAlias('external_id', userId)
/** Senders choose by tags whom a push reaches. */
export const addPushTags = (tags: Record<string, string>) => service?.User.addTags(tags)
/** The service shows what it holds for this name, to whom and as often as it is set there. */
export const showPushTutorial = (name: string) => service?.InAppMessages.addTrigger(name, 'true')
