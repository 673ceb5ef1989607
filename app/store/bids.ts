import type { Money } from '../domain/money.ts'
import { action, type ActionOf } from './actions.ts'
import { reducer, type StoredError } from './reducer.ts'
import type { Form } from './saves.ts'

export const bidForm = (listingId: string): Form => ['BidListing', { listingId }]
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

/** What was sent and not taken yet, by plant: a form that opens anew, as after a lost session, begins with it. */
type UnsettledBids = Readonly<Record<string, BidRequest['payload'] | undefined>>

export const unsettledBids = reducer<UnsettledBids>({}, ({ on }) => [
  on(placeBid, (_, { payload }) => ({ [payload.listingId]: payload })),
  on(bidPlaced, (_, { request }) => ({ [request.payload.listingId]: undefined })),
])
