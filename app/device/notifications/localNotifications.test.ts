import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import * as browser from './localNotifications'

const DAY = 86_400_000
const hoya = { id: 'live_1h_x', title: 'Hoyas', body: 'In an hour', data: { screenNavigation: 'Live' } }

describe('in the browser', () => {
  const heard = vi.fn()
  beforeEach(() => {
    vi.useFakeTimers()
    localStorage.clear()
    heard.mockClear()
  })
  afterEach(() => {
    vi.useRealTimers()
    vi.unstubAllGlobals()
  })

  it('shows what is due, after any time and after a reload, and a press on it is heard', async () => {
    const shown: EventTarget[] = []
    class Shown extends EventTarget {
      static readonly permission = 'granted'
      readonly close = vi.fn()
      readonly title: string
      constructor(title: string) {
        super()
        this.title = title
        shown.push(this)
      }
    }
    vi.stubGlobal('Notification', Shown)
    await browser.scheduleNotification({ ...hoya, title: 'Old' }, Date.now() + DAY)
    await browser.scheduleNotification(hoya, Date.now() + 60 * DAY)
    vi.clearAllTimers()
    const stop = browser.onNotificationEvent(heard, heard)
    vi.advanceTimersByTime(59 * DAY)
    expect(heard).not.toHaveBeenCalled()
    vi.advanceTimersByTime(DAY)
    expect(shown).toMatchObject([{ title: 'Hoyas' }])
    shown[0]!.dispatchEvent(new Event('click'))
    expect(heard.mock.calls).toEqual([
      [{ type: 'delivered', notification: hoya }],
      [{ type: 'press', notification: hoya }],
    ])
    expect(await browser.pendingNotifications()).toEqual([])
    stop()
  })

  it('leaves out what came due while the page was closed', async () => {
    await browser.scheduleNotification(hoya, Date.now() + DAY)
    vi.clearAllTimers()
    vi.setSystemTime(Date.now() + 2 * DAY)
    const stop = browser.onNotificationEvent(heard, heard)
    vi.advanceTimersByTime(DAY)
    expect(heard).not.toHaveBeenCalled()
    stop()
  })
})

describe.each(['android', 'ios'] as const)('on %s', platform => {
  const isAndroid = platform === 'android'
  type Request = { identifier: string; content: { data: object }; trigger: { repeats?: boolean; date?: number } }
  const pending: Request[] = []

  it('finds the time of what is pending, and repeats only on iPhones', async () => {
    vi.doMock('../platform', () => ({ isAndroid }))
    vi.doMock('expo-notifications', () => ({
      AndroidImportance: {},
      SchedulableTriggerInputTypes: { DATE: 'date', TIME_INTERVAL: 'timeInterval' },
      setNotificationChannelAsync: async () => null,
      scheduleNotificationAsync: async (request: Request) => pending.push(request),
      // An iPhone gives back the wait in place of the time.
      getAllScheduledNotificationsAsync: async () =>
        pending.map(request => ({ ...request, trigger: { type: 'timeInterval', seconds: 9 } })),
    }))
    const { pendingNotifications, repeatNotification, scheduleNotification } = await import('./localNotifications.ts')
    const at = Date.now() + DAY
    await scheduleNotification(hoya, at)
    await scheduleNotification({ ...hoya, id: 'never shown' }, Date.now() - DAY)
    await repeatNotification({ ...hoya, id: 'again' }, 72)
    expect(await pendingNotifications()).toEqual([{ id: hoya.id, at }])
    expect(pending.filter(({ trigger }) => trigger.repeats)).toHaveLength(isAndroid ? 0 : 1)
    vi.resetModules()
  })
})
