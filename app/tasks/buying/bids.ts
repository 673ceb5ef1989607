import { sendBid } from '../../api/buying/bids.ts'
import { getStanding } from '../../domain/buying/bids.ts'
import { storableError } from '../../domain/errors.ts'
import { bidFailed, bidPlaced, placeBid } from '../../store/buying/bids.ts'
import { selectBidHistory } from '../../store/listings/listingSelectors.ts'
import { failureOf } from '../failureOf.ts'
import { readListing } from '../listings/readListing.ts'
import type { AppWatcher } from '../watcher.ts'
import { isRateAsShown } from './isRateAsShown.ts'

export const bidsWatcher: AppWatcher = ({ once }, services) => {
  const { tokenStore } = services
  once(
    placeBid,
    async (task, request) => {
      const { payload } = request
      const leads = () => getStanding(selectBidHistory(payload.listingId)(task.state()), payload.customerId) === 'leads'
      const hasLed = leads()
      if (!(await isRateAsShown(task, services, payload.listingId)))
        return task.put(bidFailed({ status: 409, apiErrors: [{ code: 'shipping-rate-changed' }] }, request))
      const answer = await task.run(sendBid(payload, await task.wait(tokenStore.getToken())))

      // Also a bid that does not lead drives up the price: what is said of it must fit the record.
      await readListing(task, services, payload.listingId)
      // Whose answer got lost may have taken the lead. Of a higher maximum nobody can tell, but it does no harm twice.
      const hasArrived = answer.status === 0 && !hasLed && leads()
      if (answer.ok || hasArrived) return task.put(bidPlaced(request))
      task.put(bidFailed(failureOf(task, answer), request))
    },
    (error, request) => bidFailed(storableError(error), request),
    ({ payload }) => payload.listingId,
  )
}
