import { fetchLivePlants } from '../../api/live/listings.ts'
import { isNilOrEmpty } from '../../domain/empty.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { changesOfPlant } from '../../domain/live/nextRecord.ts'
import { enteredPlant, livePlantOf } from '../../domain/live/plantForm.ts'
import { plantRecordOf } from '../../domain/live/plantRecord.ts'
import type { LiveRoomData } from '../../domain/live/room.ts'
import { untoldEditFound, untoldPlantsFound } from '../../store/live/listings.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

const formOf = (plant: Parameters<typeof enteredPlant>[0]) => livePlantOf('', enteredPlant(plant))

/** An auction leaves the price of its winner in the show. Of what is for sale viewers read what they will pay. */
function untoldEdit(told: LiveListingEvent, listing: Parameters<typeof plantRecordOf>[0]) {
  const found = formOf(told)
  const { label, amount, type } = formOf(plantRecordOf(listing))
  return told.isAuction || !told.quantity ? {} : changesOfPlant(found, { ...found, label, amount, type })
}

/** An app that ends right after it has saved a plant tells nobody in the show: the next one does. */
export async function findUntoldPlants(task: Task, { client }: Services, liveId: string, { listings }: LiveRoomData) {
  const { transformed } = await task.run(fetchLivePlants(client, liveId, 1))
  const { listingsIds = [] } = transformed ?? {}
  const untold = listingsIds.filter(id => !listings.some(({ listingId }) => listingId === id))
  if (untold.length > 0) task.put(untoldPlantsFound(liveId, untold))
  for (const told of listings.filter(({ listingId }) => listingsIds.includes(listingId))) {
    const listing = task.state().entities.listings[told.listingId]
    const edit = listing && untoldEdit(told, listing)
    if (!isNilOrEmpty(edit)) task.put(untoldEditFound(liveId, told.listingId, edit!))
  }
}
