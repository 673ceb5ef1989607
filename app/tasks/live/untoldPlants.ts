import { fetchLivePlants } from '../../api/live/listings.ts'
import type { LiveRoomData } from '../../domain/live/room.ts'
import { untoldPlantsFound } from '../../store/live/listings.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

/** An app that ends right after it has published a plant tells nobody in the show: the next one does. */
export async function findUntoldPlants(task: Task, { client }: Services, liveId: string, { listings }: LiveRoomData) {
  const { transformed } = await task.run(fetchLivePlants(client, liveId, 1))
  const untold = transformed?.listingsIds.filter(id => !listings.some(({ listingId }) => listingId === id)) ?? []
  if (untold.length > 0) task.put(untoldPlantsFound(liveId, untold))
}
