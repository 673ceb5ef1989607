import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { retryNow } from '../../device/lifecycle/retryLater'
import { storage } from '../../device/storage/storage'
import type { LiveStretch } from '../../domain/records/showData.ts'
import { refreshCurrentLiveAudience, stopLiveRecording, updateLiveAt } from '../../store/live/session.ts'
import { deleteToken } from '../../store/session.ts'
import { storageKeys } from '../storageKeys.ts'
import { pointTo } from '../testApp.ts'
import { listingOf, openHost, pass } from './testShow.ts'

const server = testServer()
const control = () => controlOf(server.url)
let liveId: string
beforeEach(async () => {
  pointTo(server.url)
  localStorage.clear()
  liveId = (await control().names()).shows['show-soon']!
  await pass(server.url, 120_000)
})

const show = async () => (await listingOf(server.url, liveId)).publicData
const holly = async () => (await control().data('users')).find(({ metadata }) => metadata.username === 'holly')!
const isRecorded = async () => (await listingOf(server.url, liveId)).metadata.hasLiveReplay
const asked = async (path: string) => (await control().requests(path)).length
const writes = () => asked('*own_listings/update')
/** Its stays, in seconds; clocks differ by one or two. */
const stays = async () =>
  ((await show()).liveTimeHistory as readonly LiveStretch[]).map(
    ({ startAt, lastAt = startAt }) => Math.round((lastAt - startAt) / 10_000) * 10,
  )
/** Whatever else was to be sent is sent by now. */
const settled = () => new Promise(resolve => setTimeout(resolve, 300))
const eventually = <T>(read: () => Promise<T>, expected: unknown) =>
  vi.waitFor(async () => expect(await read()).toEqual(expected))

test('a show on air outlives its app, begins once, and is recorded once', async () => {
  const host = await openHost(server.url)
  const recording = ({ getState }: typeof host) => getState().liveScreen.sessions[liveId]?.recording
  host.dispatch(updateLiveAt(liveId, true))
  await vi.waitFor(() => expect(recording(host)).toBeDefined())
  await pass(server.url, 60_000)
  host.dispatch(refreshCurrentLiveAudience(liveId, 12))
  host.dispatch(updateLiveAt(liveId, false))
  await eventually(stays, [60])
  expect(await show()).toMatchObject({ audience: 12, audienceMax: 12 })
  expect((await holly()).publicData).toMatchObject({ lastLiveId: liveId })

  await pass(server.url, 30_000)
  const again = await openHost(server.url)
  again.dispatch(updateLiveAt(liveId, true))
  await eventually(stays, [60, 0])
  await vi.waitFor(() => expect(recording(again)).toEqual(recording(host)))
  await pass(server.url, 30_000)
  again.dispatch(updateLiveAt(liveId, false, false, true))
  await eventually(stays, [60, 30])
  expect((await show()).liveAtWith).toBeUndefined()
  const told = await control().data('events')
  expect(told.filter(({ eventType }) => eventType === 'startLiveEventType')).toHaveLength(1)
})

test('an end that is refused is saved all the same, and no later sign of life undoes it', async () => {
  const host = await openHost(server.url)
  host.dispatch(updateLiveAt(liveId, true))
  await eventually(stays, [0])
  const before = await writes()
  await control().fail({ path: '*own_listings/update', status: 409 })
  host.dispatch(updateLiveAt(liveId, false, true))
  host.dispatch(stopLiveRecording(liveId))
  host.dispatch(updateLiveAt(liveId, false))
  host.dispatch(updateLiveAt(liveId, false, false, true))
  await eventually(async () => (await holly()).publicData.liveAt, undefined)
  expect(await show()).toMatchObject({ isFinished: true })
  await eventually(isRecorded, true)

  // Whoever goes on air once more means it, and comes after all of these.
  host.dispatch(updateLiveAt(liveId, true))
  await eventually(async () => (await show()).isFinished, false)
  expect(await writes()).toBe(before + 3)
})

test('an end that the app could not save is saved by the next one, unless the show goes on since', async () => {
  const host = await openHost(server.url)
  host.dispatch(updateLiveAt(liveId, true))
  await eventually(stays, [0])
  await control().fail({ path: '*own_listings/update', status: 503, times: 99 })
  const before = await writes()
  host.dispatch(updateLiveAt(liveId, false))
  await eventually(async () => (await writes()) > before, true)
  // It has yet to have its turn.
  host.dispatch(updateLiveAt(liveId, false, true))
  host.dispatch(deleteToken())
  await control().mend()
  expect(await show()).toMatchObject({ isFinished: false })

  const kept = (await storage.keys()).find(key => key.startsWith(storageKeys.finishedShow))!
  const end = (await storage.get(kept))!
  await openHost(server.url)
  await eventually(async () => (await show()).isFinished, true)
  await eventually(isRecorded, true)
  await eventually(() => storage.get(kept), null)

  const other = await openHost(server.url)
  await pass(server.url, 60_000)
  other.dispatch(updateLiveAt(liveId, true))
  await eventually(async () => (await show()).isFinished, false)
  const stops = await asked('/api/stop-live-recording')
  await storage.set(kept, end)
  await openHost(server.url)
  await eventually(() => storage.get(kept), null)
  expect(await show()).toMatchObject({ isFinished: false })
  expect(await asked('/api/stop-live-recording')).toBe(stops)
})

test('a recording that the app could not stop is stopped by the next one', async () => {
  const host = await openHost(server.url)
  host.dispatch(updateLiveAt(liveId, true))
  await vi.waitFor(() => expect(host.getState().liveScreen.sessions[liveId]?.recording).toBeDefined())
  await control().fail({ path: '/api/stop-live-recording', status: 401, times: 99 })
  host.dispatch(updateLiveAt(liveId, false, true))
  host.dispatch(stopLiveRecording(liveId))
  await eventually(async () => (await holly()).publicData.liveAt, undefined)
  host.dispatch(deleteToken())
  await control().mend()
  expect(await isRecorded()).toBeFalsy()
  await openHost(server.url)
  await eventually(isRecorded, true)
})

test('in the background a show goes on after a beat that failed, with one for all that are due by then', async () => {
  const host = await openHost(server.url)
  host.dispatch(updateLiveAt(liveId, true))
  await eventually(stays, [0])
  const look = (isHidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  look(true)
  const before = await writes()
  await control().fail({ path: '*own_listings/update', status: 503 })
  host.dispatch(updateLiveAt(liveId, false))
  await eventually(async () => (await writes()) > before, true)
  await pass(server.url, 60_000)
  for (const _ of [1, 2, 3]) host.dispatch(updateLiveAt(liveId, false))
  await eventually(stays, [60])
  look(false)
  await settled()
  expect(await writes()).toBe(before + 2)
})

test('a finished show that its host goes on with is back, however late that can be said', async () => {
  await control().put('listing', { publicData: { isFinished: true } }, liveId)
  const host = await openHost(server.url)
  const path = '*own_listings/show'
  await control().fail({ path, status: 503, times: 4 })
  host.dispatch(updateLiveAt(liveId, true))
  await vi.waitFor(async () => {
    retryNow()
    expect(await asked(path)).toBe(4)
  })
  await pass(server.url, 60_000)
  host.dispatch(updateLiveAt(liveId, false))
  await eventually(async () => (await show()).isFinished, false)
  expect(await stays()).toEqual([60])
  expect((await control().requests('*/save-live')).map(({ body }) => body)).toMatchObject([
    { startAt: expect.any(Number) },
  ])
})

test('a beat that fails is tried again, and a recording that did not start is asked for with the next one', async () => {
  const host = await openHost(server.url)
  const recordings = () => asked('/api/start-live-recording')
  await control().fail({ path: '*own_listings/update', drop: 'after' })
  await control().fail({ path: '/api/start-live-recording', status: 500 })
  host.dispatch(updateLiveAt(liveId, true))
  await eventually(stays, [0])
  await vi.waitFor(async () => {
    retryNow()
    expect(await recordings()).toBe(1)
  })
  await pass(server.url, 60_000)
  host.dispatch(updateLiveAt(liveId, false))
  await vi.waitFor(() => expect(host.getState().liveScreen.sessions[liveId]?.recording).toBeDefined())
  expect(await stays()).toEqual([60])
})
