import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

export const reInitiateCheckoutScreen = action('RE_INITIATE_CHECKOUT_SCREEN')
export const fetchShippingRates = action(
  'FETCH_SHIPPING_RATES_REQUEST',
  (
    listingId: string,
    addressTo: Data,
    quantity = 1,
    isAuction = false,
    isOffer = false,
    bookingId?: string | null,
    currentUserMembership?: string,
  ) => ({ payload: { listingId, addressTo, quantity, isAuction, isOffer, bookingId, currentUserMembership } }),
)
/** `bookingId` names the order that is being paid, when there is one already. */
export const shippingRatesLoaded = action(
  'FETCH_SHIPPING_RATES_SUCCESS',
  (
    found: Rates &
      Pick<CheckoutState, 'listingId' | 'isAuction' | 'isOffer' | 'currentUserMembership' | 'shippingDetails'> & {
        readonly bookingId?: string | null
      },
  ) => found,
)
export const shippingRatesFailed = failure('FETCH_SHIPPING_RATES_ERROR')

const chosen = (orderParams: Data, shippingDetails: ShippingDetails) => ({ orderParams, shippingDetails })
export const saveBookingDetails = action(
  'SAVE_BOOKING_DETAILS_REQUESTED',
  (orderParams: Data, shippingDetails: ShippingDetails) => ({ payload: { orderParams, shippingDetails } }),
)
export const bookingDetailsSaved = action('SAVE_BOOKING_DETAILS_SUCCESS', chosen)
export const bookingDetailsFailed = failure('SAVE_BOOKING_DETAILS_ERROR')
export const saveAuctionShippingRate = action(
  'SET_AUCTION_SHIPPING_RATE_REQUESTED',
  (orderParams: Data = {}, shippingDetails: ShippingDetails = {}, isOwnShipping = false) => ({
    payload: { orderParams, shippingDetails, isOwnShipping },
  }),
)
export const auctionShippingRateSaved = action('SET_AUCTION_SHIPPING_RATE_SUCCESS', chosen)
export const auctionShippingRateFailed = failure('SET_AUCTION_SHIPPING_RATE_ERROR')

/** Works out what the order will cost; nothing is bought yet. */
export const initiateBooking = action('INITIATE_BOOKING_REQUESTED')
export const bookingInitiated = action(
  'INITIATE_BOOKING_SUCCESS',
  (
    started: Pick<CheckoutState, 'payloadInitiateBooking' | 'trackingData'> & {
      readonly bookingId: string
      readonly orderParams: Data
    },
  ) => started,
)
export const bookingInitiationFailed = failure('INITIATE_BOOKING_ERROR')

export const payBooking = action(
  'PAY_BOOKING_REQUESTED',
  (payload: {
    bookingId: string
    paymentMethodId?: string
    paymentMethod?: unknown
    paymentIntentClientSecret?: PaymentIntent | null
    isSavingPaymentMethod?: boolean
    isKlarnaPayment?: boolean
    eventData?: Data
  }) => ({ payload }),
)
export const bookingPaid = action('PAY_BOOKING_SUCCESS')
/** A refused payment is held for the next try; any other failure holds none. */
export const paymentFailed = action(
  'PAY_BOOKING_ERROR',
  (
    error: StoredError,
    refused: { bookingId?: string; paymentIntentClientSecret?: PaymentIntent; isKlarnaPayment?: boolean } = {},
  ) => ({ error, ...refused }),
)

export const verifyDiscountCode = action(
  'VERIFY_DISCOUNT_CODE_REQUESTED',
  (discountCode: string, setStatus?: (status: unknown) => void) => ({ payload: { discountCode, setStatus } }),
)
export const discountCodeVerified = action('VERIFY_DISCOUNT_CODE_SUCCESS', (discount: Discount) => ({ discount }))
export const discountCodeFailed = failure('VERIFY_DISCOUNT_CODEERROR')
export const resetDiscountCode = action('RESET_DISCOUNT_CODE')

export interface ShippingRate {
  readonly object_id: string
  /** In dollars, as the carrier's service writes it. */
  readonly amount: number | string
  readonly currency?: string
  readonly provider_image_200?: string
  readonly servicelevel?: { readonly token?: string; readonly name?: string }
  readonly estimated_days?: unknown
  readonly duration_terms?: string
  readonly isIntlShipping?: boolean
  readonly isFlatRate?: boolean
  readonly plan?: string
}
export interface ShippingDetails {
  readonly shippingAddressTo?: Data
  /** Null when the seller ships. */
  readonly shippingRateId?: string | null
  readonly amount?: number | string
}
export interface PaymentIntent {
  readonly stripePaymentIntentId?: string
  readonly stripePaymentIntentClientSecret?: string
}
export interface Discount {
  readonly percentage: number
  readonly code: string
}
/** What an answer about shipping rates settles. */
export interface Rates {
  readonly rates: readonly ShippingRate[]
  readonly noPromo?: boolean
  readonly hasNoFlatRates?: boolean
  readonly isDomesticShipping: boolean
  readonly ownShipping: boolean
  readonly quantity: number
}
export interface CheckoutState extends Operation, Rates {
  readonly isLoadingSpeculativeBooking: boolean
  readonly bookingId: string | null
  /** The order that a further try goes on with. */
  readonly initialBookingId: string | null
  readonly listingId: string | null
  /** What the order's start sent; the payment sends it again. */
  readonly payloadInitiateBooking: Data
  readonly trackingData: { readonly listing?: Data; readonly transaction?: Data }
  readonly orderParams?: Data
  readonly shippingDetails?: ShippingDetails
  readonly isAuction: boolean
  readonly isOffer: boolean
  readonly currentUserMembership?: string
  /** The payment that was refused, to be confirmed again. */
  readonly paymentIntentClientSecret: PaymentIntent | null
  readonly isKlarnaPayment: boolean
  readonly isLoadingVerifyDiscountCode: boolean
  readonly errorVerifyDiscountCode: StoredError | null
  readonly resultVerifyDiscountCode: Result
  readonly discount: Discount | null
}

const noRates: Rates = {
  rates: [],
  noPromo: false,
  hasNoFlatRates: false,
  isDomesticShipping: false,
  ownShipping: false,
  quantity: 1,
}
const nothingHeld = { initialBookingId: null, paymentIntentClientSecret: null, isKlarnaPayment: false }
const noDiscount = {
  isLoadingVerifyDiscountCode: false,
  errorVerifyDiscountCode: null,
  resultVerifyDiscountCode: null,
  discount: null,
}
const initial: CheckoutState = {
  ...idle,
  ...noRates,
  isLoadingSpeculativeBooking: false,
  bookingId: null,
  listingId: null,
  payloadInitiateBooking: {},
  trackingData: {},
  isAuction: false,
  isOffer: false,
  ...nothingHeld,
  ...noDiscount,
}

export const checkoutScreen = reducer(initial, ({ on, reset, operation }) => [
  reset(reInitiateCheckoutScreen, () => initial),

  operation({ request: fetchShippingRates, success: shippingRatesLoaded, failure: shippingRatesFailed }),
  on(fetchShippingRates, () => noRates),
  on(shippingRatesLoaded, (_, { type: _type, bookingId = null, ...found }) => ({
    ...found,
    initialBookingId: bookingId,
  })),
  operation({
    request: [saveBookingDetails, saveAuctionShippingRate],
    success: [bookingDetailsSaved, auctionShippingRateSaved],
    failure: [bookingDetailsFailed, auctionShippingRateFailed],
    take: ['orderParams', 'shippingDetails'],
  }),

  operation({
    request: initiateBooking,
    success: bookingInitiated,
    failure: bookingInitiationFailed,
    take: ['bookingId', 'orderParams', 'payloadInitiateBooking', 'trackingData'],
    names: ['isLoadingSpeculativeBooking', 'error', 'result'],
  }),
  on(initiateBooking, () => ({ isLoading: false, bookingId: null })),

  operation({ request: payBooking, success: bookingPaid, failure: paymentFailed }),
  on(bookingPaid, () => nothingHeld),
  on(paymentFailed, (_, { bookingId = null, paymentIntentClientSecret = null, isKlarnaPayment = false }) => ({
    initialBookingId: bookingId,
    paymentIntentClientSecret,
    isKlarnaPayment,
  })),

  operation({
    request: verifyDiscountCode,
    success: discountCodeVerified,
    failure: discountCodeFailed,
    take: ['discount'],
    names: ['isLoadingVerifyDiscountCode', 'errorVerifyDiscountCode', 'resultVerifyDiscountCode'],
  }),
  on(resetDiscountCode, () => noDiscount),
])
