/*
 * Names the steps that the app takes and answers in which state an order is or has been. Nothing
 * about states is stored here: a step is turned into the state it leads to by `stateAfter`.
 * Questions with `isIn` look at the last step alone, those with `hasBeenIn` at the whole history,
 * so a canceled order can still have been purchased. Missing orders, missing attributes and steps
 * outside of the graph are answered with no.
 */
import type { Booking, OrderLike } from '../records/records.ts'
import { type OrderState, stateAfter, type TransitionName } from './orderGraph.ts'

// The steps that the app takes itself. It meets all others only in the history of an order.
export const TRANSITION_ENQUIRE = 'transition/enquire' satisfies TransitionName
/**
 * `satisfies` makes the compiler reject a name that is not in the graph, while the constant keeps
 * its literal type.
 */
export const TRANSITION_REQUEST_PAYMENT = 'transition/request-payment' satisfies TransitionName
export const TRANSITION_REQUEST_OFFER_PAYMENT = 'transition/request-offer-payment' satisfies TransitionName
/** In place of the other two for payments that end on a page of their own; it stands outside of the graph. */
export const TRANSITION_REQUEST_PAYMENT_SYNC = 'transition/request-payment-sync'
export const TRANSITION_CONFIRM_PAYMENT = 'transition/confirm-payment' satisfies TransitionName
export const TRANSITION_ACCEPT_RESERVE_BID = 'transition/accept-reserve-bid' satisfies TransitionName
export const TRANSITION_MARK_DELIVERED = 'transition/mark-delivered' satisfies TransitionName
/**
 * Starts from delivered; the next one starts from purchased, for orders never marked as delivered.
 * Both lead to received-dispute-phase.
 */
export const TRANSITION_MARK_RECEIVED = 'transition/mark-received' satisfies TransitionName
export const TRANSITION_MARK_RECEIVED_FROM_PURCHASED =
  'transition/mark-received-from-purchased' satisfies TransitionName
/**
 * Starts from delivered, `TRANSITION_RECEIVED_DISPUTE` from received-dispute-phase. Both lead to
 * disputed.
 */
export const TRANSITION_DISPUTE = 'transition/dispute' satisfies TransitionName
export const TRANSITION_RECEIVED_DISPUTE = 'transition/received-dispute' satisfies TransitionName
/**
 * Review 1 starts from completed, review 2 from the state that the other side's review 1 left
 * behind. Which one a side must take thus depends on who was first.
 */
export const TRANSITION_REVIEW_1_BY_CUSTOMER = 'transition/review-1-by-customer' satisfies TransitionName
export const TRANSITION_REVIEW_1_BY_PROVIDER = 'transition/review-1-by-provider' satisfies TransitionName
export const TRANSITION_REVIEW_2_BY_CUSTOMER = 'transition/review-2-by-customer' satisfies TransitionName
export const TRANSITION_REVIEW_2_BY_PROVIDER = 'transition/review-2-by-provider' satisfies TransitionName

/** The two sides of an order: who buys and who sells. */
export type TxRole = 'customer' | 'provider'

/** Who is on the other side of an order than `role`. */
export const getOtherId = ({ customerId, providerId }: Booking, role: TxRole) =>
  role === 'provider' ? customerId : providerId

/** Who can have taken a step. */
export const TX_TRANSITION_ACTORS = ['customer', 'provider', 'system', 'operator'] as const
/**
 * Derived from the list above, so the values and the type cannot drift apart.
 */
export type TxActor = (typeof TX_TRANSITION_ACTORS)[number]

type Order = OrderLike | null | undefined

export const txLastTransition = (order: Order) => order?.attributes?.lastTransition

/**
 * Makes a question that holds if the last step leads to one of the given states. After a step that
 * the graph does not know, such as `transition/outbid`, the state is undefined and the answer is
 * no, whatever came before.
 */
const isIn =
  (...states: readonly OrderState[]) =>
  (order: Order) => {
    const state = stateAfter(txLastTransition(order))
    return state !== undefined && states.includes(state)
  }

export const txIsEnquired = isIn('enquiry')
export const txIsInNegotiation = isIn('negotiation')
export const txHasCompletedOffer = isIn('pending-confirm-offer')
export const txIsPaymentPending = isIn('pending-payment')
export const txIsPaymentExpired = isIn('payment-expired')
export const txIsReserveAuctionPending = isIn('pending-reserve-confirm')
export const txIsAuctionPending = isIn('pending-confirm')
/**
 * No step leaves this state, and the graph has no entry for it; it is known just as the target of
 * `transition/expire-reserve-pending`.
 */
export const txIsAuctionExpired = isIn('auction-expired')
export const txIsPurchased = isIn('purchased')
export const txIsDelivered = isIn('delivered')
export const txIsCancelled = isIn('canceled')
export const txIsDisputed = isIn('disputed')
export const txIsReceivedDisputePhase = isIn('received-dispute-phase')
/**
 * Not yet true in received-dispute-phase, where a dispute can still be opened.
 */
export const txIsReceived = isIn('received')
export const txIsCompleted = isIn('completed')
export const txIsReviewedByCustomer = isIn('reviewed-by-customer')
export const txIsReviewedByProvider = isIn('reviewed-by-provider')
export const txIsReviewed = isIn('reviewed')
export const txIsInFirstReview = isIn('reviewed-by-customer', 'reviewed-by-provider')

/**
 * Looks through `transitions`, not `lastTransition`: an order that carries the last step without
 * its history gets a no. The state counts from the moment it is entered, and leaving it does not
 * undo that.
 */
const hasBeenIn = (state: OrderState) => (order: Order) =>
  order?.attributes?.transitions?.some(({ transition }) => stateAfter(transition) === state) ?? false

/**
 * Holds as soon as the payment is pending, not first when it is over. A payment begun with
 * `TRANSITION_REQUEST_PAYMENT_SYNC` does not count, as that step leads to no state of the graph.
 */
export const txHasPassedPaymentPending = hasBeenIn('pending-payment')
export const txHasBeenPurchased = hasBeenIn('purchased')
export const txHasBeenNegotiatied = hasBeenIn('negotiation')
export const txHasBeenDelivered = hasBeenIn('delivered')
export const txHasBeenReceived = hasBeenIn('received')
