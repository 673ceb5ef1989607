import { getStandingOffer } from '../../domain/buying/offers.ts'
import type { Money } from '../../domain/money.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { action, type ActionOf } from '../actions.ts'
import type { StoredError } from '../reducer.ts'
import type { RootState } from '../root.ts'
import type { FormRoute } from '../submissions.ts'

export interface Offer {
  readonly offerAmount: Money
  /** Goes along with a first offer. */
  readonly message: string
  readonly listingId: string
  readonly senderId: string
  readonly recipientId: string
  readonly transitionRole: TxRole
  /** A negotiation goes on. */
  readonly isInitiated: boolean
  /** The seller offers to an auction's best bidder. */
  readonly isInitiatedForAuction: boolean
}
type Negotiation = Omit<Offer, 'offerAmount' | 'message' | 'senderId'>

/** Where an offer is typed in. A first one takes the rest from the plant. */
export const offerForm = (negotiation: Negotiation): FormRoute => {
  const { listingId, recipientId, transitionRole, isInitiated, isInitiatedForAuction } = negotiation
  if (!isInitiated) return ['MakeListingOffer', { listingId }]
  const between = { listingId, recipientId, transitionRole, isInitiated }
  return ['MakeListingOffer', isInitiatedForAuction ? { ...between, isInitiatedForAuction } : between]
}

export const placeOffer = action('SEND_OFFER_LISTING_REQUESTED', (payload: Offer) => ({
  payload,
  form: offerForm(payload),
}))
type OfferRequest = ActionOf<typeof placeOffer>
export const offerPlaced = action('SEND_OFFER_LISTING_SUCCESS', (request: OfferRequest) => ({ request }))
export const offerFailed = action('SEND_OFFER_LISTING_ERROR', (error: StoredError, request: OfferRequest) => ({
  error,
  request,
}))

/** As far as the app knows it. */
export const selectNegotiation =
  ({ listingId, senderId, recipientId }: Pick<Offer, 'listingId' | 'senderId' | 'recipientId'>) =>
  ({ entities }: RootState) =>
    Object.values(entities.bookings).find(
      order =>
        order.listingId === listingId &&
        [order.customerId, order.providerId].every(id => id === senderId || id === recipientId) &&
        getStandingOffer(order),
    )
