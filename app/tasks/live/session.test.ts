import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { now } from '../../device/clock'
import { retryNow } from '../../device/lifecycle/retryLater'
import type { LiveModerator } from '../../domain/records/showData.ts'
import { publishLive, updateLiveModerators, updateLiveSession } from '../../store/live/session.ts'
import { pointTo } from '../testApp.ts'
import { formOf, listingOf, openHost } from './testShow.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

test('moderators of two devices are all there, though a try failed', async () => {
  const { fail, names } = controlOf(server.url)
  const liveId = (await names()).shows['show-soon']!
  const one = (id: string): LiveModerator => ({ id, key: id, label: id, type: 'user' })
  const named = async () =>
    Object.keys(((await listingOf(server.url, liveId)).publicData.moderators as object | undefined) ?? {}).sort()
  const [phone, tablet] = await Promise.all([openHost(server.url), openHost(server.url)])

  expect(
    await phone.save(updateLiveModerators(liveId, { added: [one('moss'), one('reed')] }, formOf('a', liveId))),
  ).toBe(liveId)
  for (const status of [503, 409]) await fail({ path: '*own_listings/update', status })
  tablet.dispatch(updateLiveModerators(liveId, { added: [one('ivy')], removed: ['reed'] }))
  await vi.waitFor(async () => {
    retryNow()
    expect(await named()).toEqual(['ivy', 'moss'])
  })
  await phone.save(updateLiveModerators(liveId, { removed: ['moss'] }, formOf('b', liveId)))
  expect(await named()).toEqual(['ivy'])
})

test('a show that is refused is planned by the next try, once; an edit leaves alone what it did not change', async () => {
  const { fail, data } = controlOf(server.url)
  const host = await openHost(server.url)
  const values = (title: string) => ({ title, publicData: { liveDateTimestamp: 1 } })
  const plan = publishLive({ formId: 'f1', values: values('Ferns') }, formOf('f1'))
  await fail({ path: '*own_listings/publish_draft', status: 503 })
  expect(await host.save(plan)).toBe('503')
  const liveId = await host.save(plan)
  expect((await data('listings')).filter(({ title }) => title === 'Ferns')).toMatchObject([{ id: liveId }])

  const moderator = { id: 'moss' }
  await host.save(updateLiveModerators(liveId, { added: [moderator] }, formOf('m', liveId)))
  const { title, publicData: typed } = values('More ferns')
  const edit = {
    formId: 'f2',
    knownValues: values('Ferns'),
    values: { title, publicData: { ...typed, moderators: {} } },
  }
  expect(await host.save(updateLiveSession(liveId, edit, formOf('f2', liveId)))).toBe(liveId)
  const publicData = { type: 'live', audience: 0, liveDateTimestamp: 1, moderators: { moss: moderator } }
  expect(await listingOf(server.url, liveId)).toMatchObject({ title: 'More ferns', publicData })
})

test('a show that was planned as the app ended is sent again as the same one, and changed as another one', async () => {
  const { data, fail } = controlOf(server.url)
  const open = async () => {
    const host = await openHost(server.url)
    // For the present moment, as it is at each start.
    const at = now()
    const publicData = { liveDate: new Date(at).toISOString(), liveDateTimestamp: at }
    return (title: string) => host.save(publishLive({ formId: 'f3', values: { title, publicData } }, formOf('f3')))
  }
  const hoyas = await (await open())('Hoyas')
  const plan = await open()
  expect(await plan('Hoyas')).toBe(hoyas)
  await fail({ path: '*own_listings/create_draft', status: 503 })
  expect(await plan('Mosses')).toBe('503')
  const mosses = await plan('Mosses')
  expect(await (await open())('Mosses')).toBe(mosses)
  const planned = (await data('listings')).filter(({ title }) => ['Hoyas', 'Mosses'].includes(title))
  expect(planned.map(({ id }) => id).sort()).toEqual([hoyas, mosses].sort())
})
