import { parseJson } from '../../domain/parseJson.ts'
import { fromDeviceTime, toDeviceTime } from '../clock.ts'
import type { LocalNotification, NotificationEvent, PendingNotification } from './localNotifications.ts'

type Listener = (event: NotificationEvent) => void
type Scheduled = LocalNotification & { readonly date: number }

/** Where the page keeps what is pending: a reload finds it, and so does whoever tests the page. */
const KEY = 'fernquill:notifications'
/** Browsers take a longer wait for none at all. */
const LONGEST_WAIT = 2 ** 31 - 1
/** What came due while the page was closed or asleep is out of date. */
const PATIENCE = 5 * 60_000

const read = () => (parseJson(localStorage.getItem(KEY)) ?? []) as Scheduled[]

function write(pending: readonly Scheduled[]) {
  if (pending.length) localStorage.setItem(KEY, JSON.stringify(pending))
  else localStorage.removeItem(KEY)
  waitForNext()
}

let timer: ReturnType<typeof setTimeout> | undefined

function waitForNext() {
  clearTimeout(timer)
  const next = Math.min(...read().map(({ date }) => date))
  if (next < Infinity) timer = setTimeout(deliver, Math.min(Math.max(next - Date.now(), 0), LONGEST_WAIT))
}

function deliver() {
  const pending = read()
  const isDue = ({ date }: Scheduled) => date <= Date.now()
  write(pending.filter(one => !isDue(one)))
  for (const { date, ...notification } of pending.filter(isDue)) if (Date.now() - date < PATIENCE) show(notification)
}

const send = (detail: NotificationEvent) => window.dispatchEvent(new CustomEvent('fernquill:notification', { detail }))

function show(notification: LocalNotification) {
  send({ type: 'delivered', notification })
  if (globalThis.Notification?.permission !== 'granted') return
  try {
    const { id, title, body } = notification
    const shown = new Notification(title ?? '', { body: body ?? '', tag: id })
    shown.addEventListener('click', () => {
      window.focus()
      shown.close()
      send({ type: 'press', notification })
    })
  } catch {
    // Browsers of phones show none for a page.
  }
}

/** Whoever tests the page sends such events, too. In a hidden page they count as background. */
export function onNotificationEvent(foreground: Listener, background: Listener): () => void {
  const hear = (event: Event) => {
    const { detail } = event as CustomEvent<NotificationEvent>
    if (document.hidden) background(detail)
    else foreground(detail)
  }
  window.addEventListener('fernquill:notification', hear)
  waitForNext()
  return () => window.removeEventListener('fernquill:notification', hear)
}

export const setBadgeCount = async (_count: number): Promise<boolean> => false

export const mayNotify = async (): Promise<boolean> => true
export const canSchedule = async (): Promise<boolean> => true

export async function scheduleNotification(notification: LocalNotification, at: number): Promise<void> {
  write([...read().filter(({ id }) => id !== notification.id), { ...notification, date: toDeviceTime(at) }])
}

/** The browser stands in for Android, which repeats none. */
export async function repeatNotification(_notification: LocalNotification, _days: number): Promise<void> {}

export const pendingNotifications = async (): Promise<PendingNotification[]> =>
  read()
    .filter(({ date }) => date > Date.now())
    .map(({ id, date }) => ({ id, at: fromDeviceTime(date) }))

export const cancelNotification = async (cancelled: string): Promise<void> =>
  write(read().filter(({ id }) => id !== cancelled))
