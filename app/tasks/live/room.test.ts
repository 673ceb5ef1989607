import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { now } from '../../device/clock'
import { retryNow } from '../../device/lifecycle/retryLater'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import * as room from '../../store/live/room.ts'
import { pointTo } from '../testApp.ts'
import { openHost, pass } from './testShow.ts'

const server = testServer()
const control = () => controlOf(server.url)
let ids: Awaited<ReturnType<ReturnType<typeof control>['names']>>
let liveId: string
beforeEach(async () => {
  pointTo(server.url)
  ids = await control().names()
  liveId = ids.shows['show-on-air']!
  await pass(server.url, 0)
})
const kept = async () => (await control().data('shows')).find(({ id }) => id === liveId)!

test('room data are asked for until they come, and a reading that fails takes nothing away', async () => {
  const host = await openHost(server.url, 'iris')
  const shown = () => host.getState().liveScreen.rooms[liveId]!
  const path = '*/get-live-data'
  await control().fail({ path, status: 500 })
  const begun = now()
  host.dispatch(room.retrieveLiveData(liveId))
  await vi.waitFor(() => expect(shown().isLoadingInitialData).toBe(false))
  expect(shown().data).toBeUndefined()
  await vi.waitFor(() => {
    retryNow()
    expect(shown().data?.listings).toHaveLength(5)
  })
  const { askedAt = 0, data } = shown()
  expect(askedAt).toBeGreaterThanOrEqual(begun)
  expect((await control().requests(path)).at(-1)).toMatchObject({ body: { liveId, userId: ids.users.iris } })

  await control().fail({ path, status: 500 })
  host.dispatch(room.retrieveLiveData(liveId))
  await vi.waitFor(() => expect(shown().isLoadingInitialData).toBe(false))
  expect(shown().data).toBe(data)
  // A closed room asks for nothing any more.
  host.dispatch(room.resetLiveData(liveId))
  const asked = (await control().requests(path)).length
  retryNow()
  await pass(server.url, 0)
  expect(await control().requests(path)).toHaveLength(asked)
})

test('latecomers find what happened last, though the service was away', async () => {
  const host = await openHost(server.url)
  const listingId = ids.listings['live-auction']!
  const say = (type: LiveListingEvent['type'], more: object = {}) =>
    host.dispatch(room.saveLiveListing({ type, listingId, liveId, createdAt: now(), ...more }))
  const plant = async () => (await kept()).plants.find(known => known.listingId === listingId)
  const until = (expected: object) =>
    vi.waitFor(async () => {
      retryNow()
      expect(await plant()).toMatchObject(expected)
    })

  await control().fail({ path: '*/save-listing', status: 503 })
  say('pin', { isPinned: true })
  say('update', { price: 100 })
  say('update', { price: 200 })
  await until({ price: 200 })

  // The answer to one gets lost, and the services have gone on since.
  await control().fail({ path: '*/save-listing', drop: 'after' })
  const finishedAt = now()
  say('start-auction', { finishedAt })
  await vi.waitFor(async () => expect(await plant()).toMatchObject({ finishedAt }))
  const plants = (await kept()).plants.map(known =>
    known.listingId === listingId ? { ...known, type: 'end-auction', createdAt: now() + 1 } : known,
  )
  await control().put('show', { plants }, liveId)
  host.dispatch(room.saveLiveNote(liveId, 'Thanks!'))
  await vi.waitFor(async () => {
    retryNow()
    expect((await kept()).note).toBe('Thanks!')
  })
  expect(await plant()).toMatchObject({ type: 'end-auction' })
})

test('whoever is to be muted stays so, whoever else has muted them and whatever answer gets lost', async () => {
  const [host, moderator] = await Promise.all([openHost(server.url), openHost(server.url, 'moss')])
  const userId = ids.users.reed!
  const muted = async () => (await kept()).mutedUsers
  const until = (expected: readonly string[]) =>
    vi.waitFor(async () => {
      retryNow()
      expect(await muted()).toEqual(expected)
    })
  const settled = async () => {
    host.dispatch(room.saveLiveNote(liveId, String(now())))
    const { note } = await kept()
    await vi.waitFor(async () => {
      retryNow()
      expect((await kept()).note).not.toBe(note)
    })
  }

  await control().fail({ path: '*/mute-user', drop: 'after' })
  host.dispatch(room.muteLiveUser({ liveId, userId, isMuted: true }))
  await until([userId])
  await settled()
  expect(await muted()).toEqual([userId])
  moderator.dispatch(room.muteLiveUser({ liveId, userId, isMuted: true }))
  moderator.dispatch(room.muteLiveUser({ liveId, userId, isMuted: false }))
  await until([])
})
