import type { Money } from '../../domain/money.ts'
import { action, type ActionOf } from '../actions.ts'
import type { StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

export const bidForm = (listingId: string): FormRoute => ['BidListing', { listingId }]
/** The most that this person would pay. */
export const placeBid = action(
  'SEND_BID_LISTING_REQUESTED',
  (bidAmount: Money, listingId: string, customerId: string) => ({
    payload: { bidAmount, listingId, customerId },
    form: bidForm(listingId),
  }),
)
type BidRequest = ActionOf<typeof placeBid>
export const bidPlaced = action('SEND_BID_LISTING_SUCCESS', (request: BidRequest) => ({ request }))
export const bidFailed = action('SEND_BID_LISTING_ERROR', (error: StoredError, request: BidRequest) => ({
  error,
  request,
}))
