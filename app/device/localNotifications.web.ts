import type { NotificationEvent } from './localNotifications.ts'

type Listener = (event: NotificationEvent) => void

/** The page schedules none; whoever tests it sends them as its own event. In a hidden page they count as background. */
export function onNotificationEvent(foreground: Listener, background: Listener): () => void {
  const hear = (event: Event) => {
    const { detail } = event as CustomEvent<NotificationEvent>
    if (document.hidden) background(detail)
    else foreground(detail)
  }
  window.addEventListener('fernquill:notification', hear)
  return () => window.removeEventListener('fernquill:notification', hear)
}

export const setBadgeCount = async (_count: number): Promise<boolean> => false
