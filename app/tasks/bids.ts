import { sendBid } from '../api/bids.ts'
import { renewSession } from '../api/renewSession.ts'
import { getStanding } from '../domain/bids.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { bidFailed, bidPlaced, placeBid } from '../store/bids.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { selectBidHistory } from '../store/listingSelectors.ts'
import { readListing } from './readListing.ts'
import type { AppWatcher } from './watcher.ts'

export const bidsWatcher: AppWatcher = ({ once }, services) => {
  const { client, tokenStore } = services
  once(
    placeBid,
    async (task, request) => {
      const { payload } = request
      const leads = () => getStanding(selectBidHistory(payload.listingId)(task.state()), payload.customerId) === 'leads'
      const hasLed = leads()
      // Our own backend renews no session.
      await task.run(renewSession(client))
      const answer = await task.run(sendBid(payload, await task.wait(tokenStore.getToken())))

      // Also a bid that does not lead drives up the price: what is said of it must fit the record.
      await readListing(task, services, payload.listingId)
      // Whose answer got lost may have taken the lead. Of a higher maximum nobody can tell, but it does no harm twice.
      const hasArrived = answer.status === 0 && !hasLed && leads()
      if (answer.ok || hasArrived) return task.put(bidPlaced(request))
      task.put(bidFailed(storableError(answer), request))
      // A load also finds out whether the session is lost.
      if (isDenied(answer.status)) task.put(getCurrentUser())
    },
    (error, request) => bidFailed(storableError(error), request),
    ({ payload }) => payload.listingId,
  )
}
