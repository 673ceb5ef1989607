import type { Money } from '../../domain/money.ts'
import type { stepTitles } from '../../domain/orders/orderActions.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { PricePreview } from '../../domain/records/lineItems.ts'
import { action } from '../actions.ts'
import { byId, reducer, type Result, type StoredError } from '../reducer.ts'

// Every action says which order it is about: an answer may come when another one is on screen.
const one = (bookingId: string) => ({ bookingId })
const failed = (bookingId: string, error: StoredError) => ({ bookingId, error })
const taking = (step: keyof typeof stepTitles) => (bookingId: string) => ({ bookingId, step })
const seenBy = (bookingId: string, role: TxRole) => ({ bookingId, role })

export const fetchBooking = action('BOOKING_REQUESTED', one)
export const bookingLoaded = action('BOOKING_SUCCESS', (bookingId: string, liveLineItems?: LiveLineItems) => ({
  bookingId,
  liveLineItems,
}))
export const bookingFailed = action('BOOKING_ERROR', failed)
/** Tells that the order, or its conversation, was looked at. */
export const updateBookingOpenedEvent = action('UPDATE_BOOKING_OPENED_REQUESTED', seenBy)
export const updateMessageBookingEvent = action('UPDATE_MESSAGE_BOOKING_REQUESTED', seenBy)

export const shipOrder = action('SHIP_ORDER_REQUESTED', taking('ship'))
export const receiveOrder = action('RECEIVE_ORDER_REQUESTED', taking('receive'))
export const acceptAuctionOffer = action('ACCEPT_AUCTION_OFFER_REQUESTED', taking('acceptBid'))
export const bookingMutated = action('MUTATE_BOOKING_SUCCESS', one)
export const bookingMutationFailed = action('MUTATE_BOOKING_ERROR', failed)

/** Agrees to the price that somebody has before them. */
export const acceptOffer = action('ACCEPT_OFFER_LISTING_REQUESTED', (bookingId: string, price?: Money) => ({
  bookingId,
  price,
}))
export const offerAccepted = action('ACCEPT_OFFER_LISTING_SUCCESS', one)
export const offerAcceptanceFailed = action('ACCEPT_OFFER_LISTING_ERROR', failed)

/** Makes the label of one parcel and opens it. */
export const printLabel = action('PRINT_LABEL_REQUESTED', one)
/** The labels of all that was sold in a show come by mail. */
export const requestLiveLabel = action('REQUEST_LIVE_LABEL', (bookingId: string, liveId: string) => ({
  bookingId,
  liveId,
}))
export const labelPrinted = action('PRINT_LABEL_SUCCESS', one)
export const labelFailed = action('PRINT_LABEL_ERROR', failed)

/** What somebody bought in a show, as one bill. */
export interface LiveLineItems extends PricePreview {
  readonly liveTitle?: string
}
/** What the page of an order knows beside the order itself. */
export interface OrderPage {
  readonly isLoading: boolean
  /** How many reads have ended, however they did: after the first, what is missing need not be waited for. */
  readonly reads: number
  /** Of the last read that ended. */
  readonly error: StoredError | null
  /** The one before it has failed, too. */
  readonly isBehind: boolean
  /** Missing until it is there, and where it cannot be had. */
  readonly liveLineItems?: LiveLineItems
  readonly isLoadingOnMutateBooking: boolean
  readonly errorOnMutateBooking: StoredError | null
  readonly resultOnMutateBooking: Result
  readonly isLoadingOffer: boolean
  readonly errorOnOffer: StoredError | null
  readonly resultOnOffer: Result
  readonly isLoadingLabel: boolean
  readonly errorOnLabel: StoredError | null
  readonly resultOnLabel: Result
}

const unread: OrderPage = {
  isLoading: false,
  reads: 0,
  error: null,
  isBehind: false,
  isLoadingOnMutateBooking: false,
  errorOnMutateBooking: null,
  resultOnMutateBooking: null,
  isLoadingOffer: false,
  errorOnOffer: null,
  resultOnOffer: null,
  isLoadingLabel: false,
  errorOnLabel: null,
  resultOnLabel: null,
}

const page = reducer(unread, ({ on, operation }) => [
  on(fetchBooking, ({ isLoading }, { isQuiet }) => ({ isLoading: isLoading || !isQuiet })),
  on([bookingLoaded, bookingFailed], ({ reads }) => ({ isLoading: false, reads: reads + 1 })),
  on(bookingLoaded, ({ liveLineItems: before }, { liveLineItems = before }) => ({
    liveLineItems,
    error: null,
    isBehind: false,
  })),
  on(bookingFailed, (before, { error }) => ({ error, isBehind: before.error !== null })),
  operation({
    request: [shipOrder, acceptAuctionOffer, receiveOrder],
    success: bookingMutated,
    failure: bookingMutationFailed,
    names: ['isLoadingOnMutateBooking', 'errorOnMutateBooking', 'resultOnMutateBooking'],
  }),
  operation({
    request: acceptOffer,
    success: offerAccepted,
    failure: offerAcceptanceFailed,
    names: ['isLoadingOffer', 'errorOnOffer', 'resultOnOffer'],
  }),
  operation({
    request: [printLabel, requestLiveLabel],
    success: labelPrinted,
    failure: labelFailed,
    names: ['isLoadingLabel', 'errorOnLabel', 'resultOnLabel'],
  }),
])

export const orderPages = byId('bookingId', page)

export const selectOrderPage =
  (bookingId: string) =>
  ({ orderPages }: { readonly orderPages: Readonly<Record<string, OrderPage>> }) =>
    orderPages[bookingId] ?? unread
