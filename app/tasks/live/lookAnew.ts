import { fetchPublicListing } from '../../api/listings/listing.ts'
import { retrieveLiveData } from '../../store/live/room.ts'
import { fetchUserShippingRates } from '../../store/live/shipping.ts'
import { selectHostId } from '../../store/live/showSelectors.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserSavedAddress } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'

/** Reads all that makes up the price of a plant in a show, and comes back once the room can show it. */
export async function lookAnew(task: Task, { client }: Services, liveId: string, listingId: string) {
  task.put(retrieveLiveData(liveId))
  const hostId = selectHostId(liveId)(task.state())
  if (hostId && selectCurrentUserSavedAddress(task.state())) task.put(fetchUserShippingRates(liveId, hostId))
  await task.run(fetchPublicListing(client, listingId))
  await task.waitForState(
    ({ liveScreen: { rooms, shippings } }) => !rooms[liveId]?.isLoadingInitialData && !shippings[liveId]?.isLoading,
  )
}
