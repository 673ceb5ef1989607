import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { now } from '../../device/clock'
import { pendingNotifications } from '../../device/notifications/localNotifications'
import { fetchListing } from '../../store/listings/listing.ts'
import { setLiveReminderNotification, updateNotifications } from '../../store/reminders.ts'
import { listingWatcher } from '../listings/listing.ts'
import { remindersWatcher } from '../reminders.ts'
import { openApp, pointTo } from '../testApp.ts'
import { liveWatcher } from './live.ts'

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
