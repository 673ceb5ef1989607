import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { plantRecordOf } from '../../domain/live/plantRecord.ts'
import {
  closeLiveListing,
  getLiveListings,
  publishLiveListing,
  selectIsSendingPlantPhoto,
  updateLiveListing,
} from '../../store/live/listings.ts'
import { publishLive } from '../../store/live/session.ts'
import { photo } from '../selling/testSelling.ts'
import { retrieveLiveData } from '../../store/live/room.ts'
import { pointTo } from '../testApp.ts'
import { formOf, listingOf, openHost, plantOf } from './testShow.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

const plan = {
  formId: 'show',
  values: { title: 'Window sills', publicData: { liveDate: '2030-01-01T10:00:00.000Z', liveDateTimestamp: 1 } },
  imagesData: { selectedPhotos: [], photosToAdd: [photo(7)] },
}

test('a host without a payout account plans a show and adds plants to it, two at once', async () => {
  const host = await openHost(server.url, 'basil')
  const liveId = await host.save(publishLive(plan, formOf('show')))
  expect(await listingOf(server.url, liveId)).toMatchObject({
    state: 'published',
    title: 'Window sills',
    publicData: { type: 'live', isFinished: false, audience: 0, isPrivate: false },
    imageIds: [expect.any(String)],
  })

  const withPhoto = { ...plantOf('a', { liveId, quantity: 3 }), imagesData: plan.imagesData }
  const auction = plantOf('b', {
    liveId,
    label: 'Monstera',
    type: 'auction',
    auctionTimer: '60',
    shippingSize: 'small',
  })
  const added = await Promise.all([
    host.save(publishLiveListing(liveId, withPhoto, formOf('a', liveId))),
    host.save(publishLiveListing(liveId, { ...auction, isPinned: true }, formOf('b', liveId))),
  ])
  const [sale, other] = await Promise.all(added.map(id => listingOf(server.url, id)))
  const ofShow = { liveId, isLiveListing: true, isPrivate: true, canPayWithKlarna: false }
  expect([sale, other]).toMatchObject([
    { state: 'published', stock: 3, publicData: ofShow },
    { state: 'published', stock: 1, publicData: { ...ofShow, type: 'auction' }, title: 'Monstera 🌱' },
  ])

  // Nobody waits for its photo.
  await vi.waitFor(async () => expect((await listingOf(server.url, added[0]!)).imageIds).toHaveLength(1))

  const { newPlants, listingsToView } = host.getState().liveScreen.listings[liveId]!
  expect(new Map(newPlants.map(({ listingId, isPinned }) => [listingId, isPinned]))).toEqual(
    new Map([
      [added[0], false],
      [added[1], true],
    ]),
  )
  expect([...listingsToView].sort()).toEqual([...added].sort())
  // What everybody in the show is told of it.
  expect(plantRecordOf(host.getState().entities.listings[added[1]!]!)).toMatchObject({
    listingId: added[1],
    liveId,
    title: 'Monstera 🌱',
    price: 2000,
    quantity: 1,
    isAuction: true,
    auctionTimer: 60,
    shippingSize: 'small',
  })
})

test('an edit writes what its host changed; one that is refused changes nothing and stops no other', async () => {
  const { fail, names } = controlOf(server.url)
  const { shows, listings } = await names()
  const [liveId, id, taken] = [shows['show-on-air']!, listings['live-small']!, listings['live-small-2']!]
  const host = await openHost(server.url)
  const edit = (formId: string, amount: number, quantity = 2) => ({
    ...plantOf(formId, { liveId, amount, quantity }),
    knownValues: plantOf(formId, { liveId, quantity: 2 }).values,
  })
  const { title } = await listingOf(server.url, id)

  await fail({ path: '*own_listings/update', match: taken, status: 400 })
  const form = formOf('b', liveId)
  const outcomes = await Promise.all([
    host.save(updateLiveListing(liveId, id, edit('a', 1500, 1), formOf('a', liveId))),
    host.save(updateLiveListing(liveId, taken, edit('b', 900), form)),
  ])
  expect(outcomes).toEqual([id, '400'])
  const changed = { title, stock: 1, publicData: { currentAmount: 1500 }, price: { amount: 1500 } }
  expect(await listingOf(server.url, id)).toMatchObject(changed)
  expect(await host.save(updateLiveListing(liveId, taken, edit('b', 900), form))).toBe(taken)
  expect(await listingOf(server.url, taken)).toMatchObject({ price: { amount: 900 } })
})

test('a plant that leaves the show is closed, and its list forgets it', async () => {
  const { shows, listings } = await controlOf(server.url).names()
  const [liveId, gone] = [shows['show-on-air']!, listings['live-large']!]
  const host = await openHost(server.url)
  const listed = () => host.getState().liveScreen.listings[liveId]!.listingsToView
  host.dispatch(getLiveListings(liveId))
  await vi.waitFor(() => expect(listed()).toHaveLength(5))
  host.dispatch(closeLiveListing(liveId, gone))
  await vi.waitFor(() => expect(listed()).toHaveLength(4))
  expect(await listingOf(server.url, gone)).toMatchObject({ state: 'closed' })
})

test('nobody buys a plant, or at its old price, because its photo is still on its way', async () => {
  const { fail, release, mend, names } = controlOf(server.url)
  const liveId = (await names()).shows['show-on-air']!
  const host = await openHost(server.url)
  await fail({ path: '*images/upload', held: true })
  const { values } = plantOf('a', { liveId })
  const id = await host.save(
    publishLiveListing(liveId, { formId: 'a', values, imagesData: plan.imagesData }, formOf('a', liveId)),
  )
  const edit = { ...plantOf(id, { liveId, amount: 3000 }), knownValues: values }
  expect(await host.save(updateLiveListing(liveId, id, edit, formOf(id, liveId)))).toBe(id)
  host.dispatch(closeLiveListing(liveId, id))
  await vi.waitFor(async () =>
    expect(await listingOf(server.url, id)).toMatchObject({ state: 'closed', price: { amount: 3000 }, imageIds: [] }),
  )
  // A log-out would lose it.
  expect(selectIsSendingPlantPhoto(host.getState())).toBe(true)
  await release()
  await mend()
  await vi.waitFor(() => expect(selectIsSendingPlantPhoto(host.getState())).toBe(false))
})

test('what an app could not tell the show before it ended, the next one does: a new plant, and another price', async () => {
  const { put, names } = controlOf(server.url)
  const { shows, listings } = await names()
  const liveId = shows['show-on-air']!
  const publicData = { liveId, isLiveListing: true, isPrivate: true }
  const { id } = await put('listing', { author: 'holly', publicData })
  await put('listing', { price: { amount: 3500, currency: 'USD' } }, 'live-small')
  const host = await openHost(server.url)
  host.dispatch(retrieveLiveData(liveId, true))
  const untold = () => host.getState().liveScreen.listings[liveId]
  await vi.waitFor(() =>
    expect(untold()).toMatchObject({
      newPlants: [{ listingId: id, isPinned: false }],
      changes: { [listings['live-small']!]: { amount: 3500 } },
    }),
  )
  expect(Object.keys(untold()!.changes)).toHaveLength(1)
})
