import { afterEach, beforeEach, expect, test } from 'vitest'
import { pendingNotifications } from '../../device/notifications/localNotifications'
import type { Listing } from '../../domain/records/records.ts'
import { updateRecords } from '../../store/entities.ts'
import { listingLoaded } from '../../store/listings/listing.ts'
import { setLiveReminderNotification } from '../../store/reminders.ts'
import { createAppStore } from '../../store/store.ts'
import { remindersWatcher } from '../reminders.ts'
import type { Services } from '../watcher.ts'
import { movedShowsWatcher } from './movedShows.ts'

const hour = 60 * 60_000
interface Fate {
  in: number
  isFinished?: boolean
  deleted?: boolean
}
const settle = () => new Promise(resolve => setTimeout(resolve, 20))

beforeEach(() => localStorage.clear())
afterEach(() => localStorage.clear())

test.each([
  ['put off', { in: 50 }, ['live_24h_show in 26', 'live_1h_show in 49']],
  ['brought forward', { in: 20 }, ['live_1h_show in 19']],
  ['finished early', { in: 30, isFinished: true }, []],
  ['deleted', { in: 30, deleted: true }, []],
])('reminders follow a show that was %s', async (_, { in: hours, ...fate }: Fate, expected) => {
  const store = createAppStore([remindersWatcher, movedShowsWatcher], {} as Services, () => {})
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
