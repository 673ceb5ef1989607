import { plantShape } from '../../app/domain/live/events.ts'
import type { Data } from '../../app/domain/records/records.ts'
import type { Show, ShowPlant } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { findShow } from './shows.ts'

/** Replaces what was kept of the plant. Only one is pinned. */
export const savePlant = (store: Store, show: Show, plant: ShowPlant) => {
  const isSame = ({ listingId }: ShowPlant) => listingId === plant.listingId
  const unpinned = (known: ShowPlant) => (plant.isPinned ? { ...known, isPinned: false } : known)
  const plants = show.plants.some(isSame) ? show.plants : [...show.plants, plant]
  return store.save('shows', { ...show, plants: plants.map(known => (isSame(known) ? plant : unpinned(known))) })
}

export const forgetPlant = (store: Store, show: Show, id: unknown) =>
  store.save('shows', { ...show, plants: show.plants.filter(({ listingId }) => listingId !== id) })

/** Devices' clocks may be a little ahead of ours, and of two records of a plant the newer one counts. */
const timeAfter = (known: ShowPlant, now: number) => {
  const last = plantShape(known)?.createdAt ?? 0
  return new Date(last < now + 5000 ? Math.max(now, last + 1) : now).toISOString()
}

/**
 * Tells everybody in a show how a plant stands now, and keeps that for those who come later. Only news of a sale name a
 * buyer, and only while an auction runs does a plant keep its end.
 */
export const tellOfPlant = ({ store, clock, channels }: Services, liveId: string, known: ShowPlant, news: Data) => {
  const { buyerDisplayName: _name, buyerAvatarUrl: _avatar, soldBy: _buyer, finishedAt, ...plant } = known
  const show = store.get('shows', liveId)!
  const isRunning = show.auctions.some(({ listingId }) => listingId === known.listingId)
  const payload = {
    ...plant,
    ...(isRunning && { finishedAt }),
    quantity: store.get('listings', known.listingId)?.stock ?? 0,
    createdAt: timeAfter(known, clock.now()),
    ...news,
  }
  savePlant(store, show, payload)
  channels.send({ topic: liveId, event: 'listings', payload })
}

/** The shows in which a plant is known, with what is known of it. */
const showsWith = (store: Store, id: string) =>
  store.all('shows').flatMap(show => {
    const plant = show.plants.find(({ listingId }) => listingId === id)
    return plant ? [{ show, plant }] : []
  })

/** It is no longer for sale. Its own show hears so, too, where the host's device has not saved the plant yet. */
export const tellOfClosedPlant = ({ store, clock, channels }: Services, listingId: string) => {
  const own = findShow(store, store.get('listings', listingId)?.publicData.liveId)
  const shows = showsWith(store, listingId).map(({ show }) => show)
  for (const show of own && !shows.some(({ id }) => id === own.id) ? [own, ...shows] : shows) {
    forgetPlant(store, show, listingId)
    const payload = { listingId, type: 'delete', createdAt: clock.iso() }
    channels.send({ topic: show.id, event: 'listings', payload })
  }
}

/** Somebody does not take it after all. */
export const tellOfReturnedPlant = (services: Services, listingId: string) => {
  for (const { show, plant } of showsWith(services.store, listingId))
    tellOfPlant(services, show.id, plant, { type: 'update' })
}
