import type { PushNotification } from './push.ts'

type Kind = 'click' | 'shown'

/** No push reaches a page from outside: whoever tests it sends one as the page's own event. */
const onPush = (kind: Kind, listener: (notification: PushNotification) => void) => {
  const hear = (event: Event) => {
    const { detail } = event as CustomEvent<{ kind: Kind; notification: PushNotification }>
    if (detail.kind === kind) listener(detail.notification)
  }
  window.addEventListener('fernquill:push', hear)
  return () => window.removeEventListener('fernquill:push', hear)
}

export const hasPush: boolean = false
export function startPush() {}
export const onPushClick = (listener: (notification: PushNotification) => void) => onPush('click', listener)
export const onPushShown = (listener: (notification: PushNotification) => void) => onPush('shown', listener)
export const askPushPermission = async (): Promise<boolean> => false
export function logInToPush(_userId: string) {}
export function logOutOfPush() {}
export function addPushAlias(_userId: string) {}
export function addPushTags(_tags: Record<string, string>) {}
export function showPushTutorial(_name: string) {}
