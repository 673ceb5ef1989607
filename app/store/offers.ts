import type { Money } from '../domain/money.ts'
import type { TxRole } from '../domain/orderProcess.ts'
import { action, type ActionOf } from './actions.ts'
import { failure, type StoredError } from './reducer.ts'
import type { Form } from './saves.ts'

interface Offer {
  readonly offerAmount: Money
  /** Goes along with a first offer. */
  readonly message: string
  readonly listingId: string
  readonly recipientId: string
  readonly transitionRole: TxRole
  /** A negotiation goes on. */
  readonly isInitiated: boolean
  /** The seller offers to an auction's best bidder. */
  readonly isInitiatedForAuction: boolean
}

/** Where an offer is typed in. A first one takes the rest from the plant. */
export const offerForm = (offer: Omit<Offer, 'offerAmount' | 'message'>): Form => {
  const { listingId, recipientId, transitionRole, isInitiated, isInitiatedForAuction } = offer
  if (!isInitiated) return ['MakeListingOffer', { listingId }]
  const between = { listingId, recipientId, transitionRole, isInitiated }
  return ['MakeListingOffer', isInitiatedForAuction ? { ...between, isInitiatedForAuction } : between]
}

export const placeOffer = action(
  'SEND_OFFER_LISTING_REQUESTED',
  (
    offerAmount: Money,
    message: string,
    listingId: string,
    recipientId: string,
    transitionRole: TxRole = 'customer',
    isInitiated = false,
    isInitiatedForAuction = false,
  ) => {
    const between = { listingId, recipientId, transitionRole, isInitiated, isInitiatedForAuction }
    return { payload: { offerAmount, message, ...between }, form: offerForm(between) }
  },
)
type OfferRequest = ActionOf<typeof placeOffer>
export const offerPlaced = action('SEND_OFFER_LISTING_SUCCESS', (request: OfferRequest) => ({ request }))
export const offerFailed = action('SEND_OFFER_LISTING_ERROR', (error: StoredError, request: OfferRequest) => ({
  error,
  request,
}))

export const acceptOffer = action(
  'ACCEPT_OFFER_LISTING_REQUESTED',
  (listingId: string, recipientId: string, transitionRole: TxRole) => ({
    payload: { listingId, recipientId, transitionRole },
  }),
)
export const offerAccepted = action('ACCEPT_OFFER_LISTING_SUCCESS')
export const offerAcceptanceFailed = failure('ACCEPT_OFFER_LISTING_ERROR')
