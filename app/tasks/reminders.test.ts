import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../api/marketplace.ts'
import type { TokenStore } from '../api/tokenStore.ts'
import * as scheduler from '../device/notifications/localNotifications'
import { storage } from '../device/storage/storage'
import { updateRecords } from '../store/entities.ts'
import * as reminders from '../store/reminders.ts'
import { createAppStore } from '../store/store.ts'
import { currentUserLoaded, logOut } from '../store/users/currentUser.ts'
import { remindersWatcher } from './reminders.ts'
import { currentUserWatcher } from './users/currentUser.ts'

vi.mock('../device/monitoring/analytics', () => ({ logAddToFavoriteGenuses: vi.fn() }))

const MINUTE = 60_000
const DAY = 1440 * MINUTE

const start = () => {
  const services = { client: { logout: async () => {} } as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  return createAppStore([currentUserWatcher, remindersWatcher], services, reported)
}
const reported = vi.fn()

/** What the page keeps of the notifications that are still to come, soonest first. */
const scheduled = () => {
  const all: { id: string; title: string; body: string; date: number }[] = JSON.parse(
    localStorage.getItem('fernquill:notifications') ?? '[]',
  )
  return all.filter(({ date }) => date > Date.now()).sort((a, b) => a.date - b.date)
}
const settle = () => new Promise(resolve => setTimeout(resolve, 20))

beforeEach(() => {
  localStorage.clear()
  reported.mockClear()
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-06-01T09:40') })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test('the feed is announced every four days, and other genera replace all that was to come', async () => {
  const store = start()
  store.dispatch(reminders.setFavoriteGenusesNotification(['hoyas'], 'iris'))
  store.dispatch(reminders.setFavoriteGenusesNotification(['monstera', 'typed-in', 'hoyas'], 'iris'))
  await settle()
  const feed = scheduled()
  expect(feed.slice(0, 3).map(({ date }) => String(new Date(date)).slice(0, 21))).toEqual([
    'Fri Jun 05 2026 11:00',
    'Tue Jun 09 2026 13:00',
    'Sat Jun 13 2026 17:00',
  ])
  expect(feed).toHaveLength(18)
  expect(feed[5]!.title).toContain('Monstera, Hoyas')
  expect(feed[14]!.title).toBe(feed[5]!.title)

  store.dispatch(reminders.setFavoriteGenusesNotification([], 'iris'))
  await settle()
  expect(scheduled()).toEqual([])
})

test('what came goes to the end of the queue; a list that broke off is made whole', async () => {
  const store = start()
  const schedule = vi.spyOn(scheduler, 'scheduleNotification').mockRejectedValueOnce(new Error('busy'))
  store.dispatch(reminders.setFavoriteGenusesNotification(['hoyas'], 'iris'))
  await settle()
  expect(reported).toHaveBeenCalledOnce()
  expect(scheduled()).toEqual([])
  store.dispatch(reminders.updateNotifications())
  await settle()
  const [first, second, ...rest] = scheduled().map(({ id }) => id)
  expect(rest).toHaveLength(16)

  vi.setSystemTime(Date.now() + 9 * DAY)
  schedule.mockClear()
  store.dispatch(reminders.updateNotifications())
  await settle()
  expect(scheduled().map(({ id }) => id)).toEqual([...rest, first, second])
  expect(schedule).toHaveBeenCalledTimes(2)
})

test.each([
  ['an auction that ends in 3 days', 'auction', 3 * 1440, ['auction_24h_x', 'auction_1h_x', 'auction_30m_x']],
  ['an auction that ends in 45 minutes', 'auction', 45, ['auction_30m_x']],
  ['an auction that ends in 10 minutes', 'auction', 10, []],
  ['a live show in 2 hours', 'live', 120, ['live_1h_x']],
  ['a live show without a time', 'live', null, []],
])('%s', async (_, kind, minutes, expected) => {
  const store = start()
  const time = minutes && new Date(Date.now() + minutes * MINUTE).toISOString()
  for (const _twice of [1, 2])
    store.dispatch(
      kind === 'auction'
        ? reminders.setAuctionEndingReminderNotification('x', 'Pink Princess', time)
        : reminders.setLiveReminderNotification('x', 'Rare aroids', 'Iris', time),
    )
  await settle()
  expect(scheduled().map(({ id }) => id)).toEqual(expected)
  for (const { title, body } of scheduled()) expect(title + body).toMatch(/Pink Princess|Rare aroids.*Iris/)
})

test('the reminders of an auction follow its end', async () => {
  const store = start()
  const remind = (minutes: number) =>
    store.dispatch(reminders.setAuctionEndingReminderNotification('x', 'Hoya', Date.now() + minutes * MINUTE))
  remind(2 * 1440)
  remind(50)
  await settle()
  expect(scheduled().map(({ id, date }) => [id, (date - Date.now()) / MINUTE])).toEqual([['auction_30m_x', 20]])
})

test('a log-out ends the feed of the person, also a list that is being made; auctions still come', async () => {
  const store = start()
  store.dispatch(reminders.setAuctionEndingReminderNotification('x', 'Hoya', Date.now() + DAY))
  await settle()
  const { scheduleNotification } = scheduler
  const schedule = vi.spyOn(scheduler, 'scheduleNotification').mockImplementation(async (notification, at) => {
    await scheduleNotification(notification, at)
    if (schedule.mock.calls.length === 5) store.dispatch(logOut())
  })
  store.dispatch(reminders.setFavoriteGenusesNotification(['hoyas'], 'iris'))
  await settle()
  expect(schedule).toHaveBeenCalledTimes(5)
  store.dispatch(reminders.updateNotifications())
  await settle()
  expect(scheduled().map(({ id }) => id)).toEqual(['auction_1h_x', 'auction_30m_x'])
  expect(await storage.keys()).toEqual([])
})

test('who allows no notifications gets none, and nothing is reported; the feed follows once they are allowed', async () => {
  const store = start()
  const schedule = vi.spyOn(scheduler, 'scheduleNotification')
  const allowed = vi.spyOn(scheduler, 'canSchedule').mockResolvedValue(false)
  const followed = { privateData: { genusesFollowed: ['hoyas'] }, metadata: { username: 'iris' } }
  store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', ...followed }) }))
  store.dispatch(reminders.setAuctionEndingReminderNotification('x', 'Hoya', Date.now() + DAY))
  store.dispatch(reminders.upgradeNotifications())
  await settle()
  expect(schedule).not.toHaveBeenCalled()
  allowed.mockResolvedValue(true)
  store.dispatch(reminders.upgradeNotifications())
  await settle()
  expect(schedule).toHaveBeenCalledTimes(18)
  expect(reported).not.toHaveBeenCalled()
})

test('a version of the app makes the feed notifications anew, once', async () => {
  const store = start()
  const schedule = vi.spyOn(scheduler, 'scheduleNotification')
  store.dispatch(reminders.upgradeNotifications())
  await settle()
  const followed = { privateData: { genusesFollowed: ['hoyas'] }, metadata: { username: 'iris' } }
  store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', ...followed }) }))
  store.dispatch(currentUserLoaded({ numberOfListingsPublished: 0, numberOfReviews: 0 }))
  await settle()
  store.dispatch(reminders.upgradeNotifications())
  await settle()
  expect(scheduled()[0]).toMatchObject({ title: 'New Hoyas available!', body: expect.stringContaining('iris') })
  expect(schedule).toHaveBeenCalledTimes(18)
})
