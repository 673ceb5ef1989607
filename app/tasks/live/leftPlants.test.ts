import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { editRoute } from '../../store/live/plantForms.ts'
import { closeLiveListing, publishLiveListing } from '../../store/live/listings.ts'
import { retrieveLiveData } from '../../store/live/room.ts'
import { formTyped, selectTyped } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { photo } from '../selling/testSelling.ts'
import { pointTo } from '../testApp.ts'
import { formOf, listingOf, openHost, plantOf } from './testShow.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

/** A plant for $20 is published, but the app ended before it knew: the next run still has its form, with this price. */
async function restart(amount: string) {
  const liveId = (await controlOf(server.url).names()).shows['show-coming']!
  const form = formOf('a', liveId)
  const publish = (dollars: number) => publishLiveListing(liveId, plantOf('a', { liveId, amount: 100 * dollars }), form)
  const id = await (await openHost(server.url)).save(publish(20))
  const host = await openHost(server.url)
  const images = { selectedPhotos: [], photosToAdd: [photo(7)] }
  const values = { type: 'sell', label: 'Hoya Kerrii', amount, quantity: 3, images }
  host.dispatch(formTyped(selectCurrentUserId(host.getState()), form, { values, touched: Object.keys(values) }))
  const left = () => [form, editRoute(liveId, id)].map(one => selectTyped(one)(host.getState())?.values)
  return { host, liveId, id, publish, left }
}

test('a plant that was published before the app ended is no new one any more; what was typed since is its edit', async () => {
  for (const [amount, edit] of [
    ['20', undefined],
    ['25', { type: 'sell', label: 'Hoya Kerrii', amount: '25' }],
  ] as const) {
    await controlOf(server.url).reset()
    const { host, liveId, id, left } = await restart(amount)
    host.dispatch(retrieveLiveData(liveId, true))
    await vi.waitFor(() => expect(left()).toEqual([undefined, edit]))
    await vi.waitFor(async () => expect((await listingOf(server.url, id)).imageIds).toHaveLength(1))
  }
})

test('sent again at another price it stays one plant, whose new price still waits', async () => {
  const { host, id, publish, left } = await restart('25')
  expect(await host.save(publish(25))).toBe(id)
  expect(await listingOf(server.url, id)).toMatchObject({ price: { amount: 2000 } })
  expect(left()).toEqual([undefined, { type: 'sell', label: 'Hoya Kerrii', amount: '25' }])
})

test('a plant that was taken out comes back to its host, too, when its form is sent again', async () => {
  const { host, liveId, id, publish } = await restart('20')
  const list = () => host.getState().liveScreen.listings[liveId]!
  host.dispatch(closeLiveListing(liveId, id))
  await vi.waitFor(async () => expect(await listingOf(server.url, id)).toMatchObject({ state: 'closed' }))
  expect(await host.save(publish(20))).toBe(id)
  expect(await listingOf(server.url, id)).toMatchObject({ state: 'published' })
  expect(list()).toMatchObject({ closed: [], listingsToView: [id] })
})
