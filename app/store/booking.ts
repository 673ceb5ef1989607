import type { PricePreview } from '../domain/lineItems.ts'
import { action } from './actions.ts'
import { acceptOffer, offerAcceptanceFailed, offerAccepted, offerFailed, offerPlaced, placeOffer } from './offers.ts'
import type { Ids } from './paging.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

const one = (id: string) => ({ payload: { id } })
const opened = (id: string, currentUserIsProvider: boolean) => ({ payload: { id, currentUserIsProvider } })

export const fetchBooking = action('BOOKING_REQUESTED', one)
export const bookingLoaded = action('BOOKING_SUCCESS', (listingsToView: Ids, liveLineItems: LiveLineItems = {}) => ({
  listingsToView,
  liveLineItems,
}))
export const bookingFailed = failure('BOOKING_ERROR')
/** Tells that the order, or its conversation, was looked at. */
export const updateBookingOpenedEvent = action('UPDATE_BOOKING_OPENED_REQUESTED', opened)
export const updateMessageBookingEvent = action('UPDATE_MESSAGE_BOOKING_REQUESTED', opened)

export const shipOrder = action('SHIP_ORDER_REQUESTED', one)
export const acceptAuctionOffer = action('ACCEPT_AUCTION_OFFER_REQUESTED', one)
export const receiveOrder = action('RECEIVE_ORDER_REQUESTED', (id: string, providerHasShipped: boolean) => ({
  payload: { id, providerHasShipped },
}))
export const disputeOrder = action(
  'DISPUTE_ORDER_REQUESTED',
  (id: string, providerHasShipped: boolean, disputeReason: string) => ({
    payload: { id, providerHasShipped, disputeReason },
  }),
)
export const bookingMutated = action('MUTATE_BOOKING_SUCCESS')
export const bookingMutationFailed = failure('MUTATE_BOOKING_ERROR')

export const printLabel = action('PRINT_LABEL_REQUESTED', one)
export const labelPrinted = action('PRINT_LABEL_SUCCESS', (labelUrl?: string) => ({ labelUrl: labelUrl ?? null }))
export const labelFailed = failure('PRINT_LABEL_ERROR')
export const requestLiveLabel = action('REQUEST_LIVE_LABEL', (liveId: string) => ({ payload: { liveId } }))

/** `amount` in dollars as typed; null stands for the listing's own price. */
export const fetchLineItems = action('LINE_ITEMS_REQUESTED', (listingId: string, amount: number | null = null) => ({
  payload: { listingId, amount },
}))
export const lineItemsLoaded = action('LINE_ITEMS_SUCCESS', (orderEstimation: PricePreview) => ({ orderEstimation }))
export const lineItemsFailed = failure('LINE_ITEMS_ERROR')
export const resetLineItems = action('RESET_LINE_ITEMS')

export interface LiveLineItems extends PricePreview {
  readonly liveTitle?: string
}
export interface BookingState extends Operation, PricePreview {
  /** Several when the order groups what was bought in a live show. */
  readonly listingsToView: Ids
  /** Empty unless the order belongs to a live show. */
  readonly liveLineItems: LiveLineItems
  readonly isLoadingOffer: boolean
  readonly errorOnOffer: StoredError | null
  readonly resultOnOffer: Result
  readonly isLoadingLineItems: boolean
  readonly errorOnLineItems: StoredError | null
  readonly resultOnLineItems: Result
  readonly isLoadingOnMutateBooking: boolean
  readonly errorOnMutateBooking: StoredError | null
  readonly resultOnMutateBooking: Result
  readonly isLoadingLabel: boolean
  readonly labelUrl: string | null
}

const noMutation = { isLoadingOnMutateBooking: false, errorOnMutateBooking: null, resultOnMutateBooking: null }
const noPrice = { lineItems: null, payinTotal: null, payoutTotal: null }
const noPreview = { isLoadingLineItems: false, errorOnLineItems: null, resultOnLineItems: null, ...noPrice }
const initial: BookingState = {
  ...idle,
  listingsToView: [],
  liveLineItems: {},
  isLoadingOffer: false,
  errorOnOffer: null,
  resultOnOffer: null,
  ...noPreview,
  ...noMutation,
  isLoadingLabel: false,
  labelUrl: null,
}

export const bookingScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchBooking,
    success: bookingLoaded,
    failure: bookingFailed,
    take: ['listingsToView', 'liveLineItems'],
  }),
  on(fetchBooking, () => ({
    ...noMutation,
    errorOnOffer: null,
    resultOnOffer: null,
    liveLineItems: {},
    labelUrl: null,
  })),
  operation({
    request: [shipOrder, acceptAuctionOffer, receiveOrder, disputeOrder],
    success: bookingMutated,
    failure: bookingMutationFailed,
    names: ['isLoadingOnMutateBooking', 'errorOnMutateBooking', 'resultOnMutateBooking'],
  }),
  operation({
    request: printLabel,
    success: labelPrinted,
    failure: labelFailed,
    take: ['labelUrl'],
    names: ['isLoadingLabel', 'error', 'result'],
  }),
  operation({
    request: [placeOffer, acceptOffer],
    success: [offerPlaced, offerAccepted],
    failure: [offerFailed, offerAcceptanceFailed],
    names: ['isLoadingOffer', 'errorOnOffer', 'resultOnOffer'],
  }),
  on(lineItemsLoaded, (_, { orderEstimation }) => orderEstimation),
  operation({
    request: fetchLineItems,
    success: lineItemsLoaded,
    failure: lineItemsFailed,
    names: ['isLoadingLineItems', 'errorOnLineItems', 'resultOnLineItems'],
  }),
  // No price stays beside an amount that it is not for.
  on(fetchLineItems, () => noPrice),
  on(resetLineItems, () => noPreview),
])
