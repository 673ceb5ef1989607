import { sendBid } from '../api/bids.ts'
import { fetchPublicListing } from '../api/listing.ts'
import { renewSession } from '../api/renewSession.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { bidFailed, bidPlaced, placeBid } from '../store/bids.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import type { AppWatcher } from './watcher.ts'

export const bidsWatcher: AppWatcher = ({ once }, { client, tokenStore }) => {
  once(
    placeBid,
    async (task, request) => {
      const { payload } = request
      // Our own backend renews no session.
      await task.run(renewSession(client))
      const send = async () => task.run(sendBid(payload, await task.wait(tokenStore.getToken())))
      let answer = await send()
      // The same bid once more changes nothing, and its answer tells what became of the first.
      if (answer.status === 0) answer = await send()

      // Also a bid that does not lead drives up the price: what is said of it must fit the record.
      await task.run(fetchPublicListing(client, payload.listingId))
      if (answer.ok) return task.put(bidPlaced(request))
      task.put(bidFailed(storableError(answer), request))
      // A load also finds out whether the session is lost.
      if (isDenied(answer.status)) task.put(getCurrentUser())
    },
    (error, request) => bidFailed(storableError(error), request),
    ({ payload }) => payload.listingId,
  )
}
