import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { now } from '../../device/clock'
import { pendingNotifications } from '../../device/notifications/localNotifications'
import type { Listing } from '../../domain/records/records.ts'
import { updateRecords } from '../../store/entities.ts'
import { fetchListing, listingLoaded } from '../../store/listings/listing.ts'
import { setLiveReminderNotification, updateNotifications } from '../../store/reminders.ts'
import { createAppStore } from '../../store/store.ts'
import { listingWatcher } from '../listings/listing.ts'
import { remindersWatcher } from '../reminders.ts'
import { openApp, pointTo } from '../testApp.ts'
import type { Services } from '../watcher.ts'
import { liveWatcher } from './live.ts'
import { showRemindersWatcher } from './showReminders.ts'

const server = testServer()
beforeEach(() => {
  pointTo(server.url)
  localStorage.clear()
})

const day = 24 * 3_600_000

test('reminders follow a show that is moved, seen here or not, and none comes for one that is gone', async () => {
  const { put, names } = controlOf(server.url)
  const liveId = (await names()).shows['show-coming']!
  const { dispatch } = await openApp(server.url, 'moss', [liveWatcher, remindersWatcher, listingWatcher])
  const start = now() + 3 * day
  const move = (time: number) => put('listing', { publicData: { liveDate: new Date(time).toISOString() } }, liveId)
  const areBefore = (time: number) =>
    vi.waitFor(async () => {
      const pending = await pendingNotifications()
      expect(pending.map(({ at }) => time - at).sort((a, b) => b - a)).toEqual([day, day / 24])
    })

  dispatch(setLiveReminderNotification(liveId, 'Monstera night', 'Holly', start))
  await areBefore(start)
  await move(start + day)
  dispatch(updateNotifications())
  await areBefore(start + day)
  await move(start + 2 * day)
  dispatch(fetchListing(liveId))
  await areBefore(start + 2 * day)

  await put('listing', { deleted: true }, liveId)
  dispatch(updateNotifications())
  await vi.waitFor(async () => expect(await pendingNotifications()).toEqual([]))
})

const hour = 60 * 60_000
interface Fate {
  in: number
  isFinished?: boolean
  deleted?: boolean
}
const settle = () => new Promise(resolve => setTimeout(resolve, 20))

test.each([
  ['put off', { in: 50 }, ['live_24h_show in 26', 'live_1h_show in 49']],
  ['brought forward', { in: 20 }, ['live_1h_show in 19']],
  ['finished early', { in: 30, isFinished: true }, []],
  ['deleted', { in: 30, deleted: true }, []],
])('reminders follow a show that was %s', async (_, { in: hours, ...fate }: Fate, expected) => {
  const store = createAppStore([remindersWatcher, showRemindersWatcher], {} as Services, () => {})
  const start = Date.now()
  store.dispatch(setLiveReminderNotification('show', 'Rare aroids', 'holly', start + 30 * hour))
  await settle()
  const liveDate = new Date(start + hours * hour).toISOString()
  const publicData = { liveDate, isFinished: fate.isFinished }
  const show: Listing = { _id: 'show', id: { uuid: 'show' }, publicData, metadata: {}, deleted: fate.deleted }
  store.dispatch(updateRecords({ listings: () => ({ show }) }))
  store.dispatch(listingLoaded('show'))
  await settle()
  const pending = (await pendingNotifications()).toSorted((one, other) => one.at - other.at)
  expect(pending.map(({ id, at }) => `${id} in ${Math.round((at - start) / hour)}`)).toEqual(expected)
})
