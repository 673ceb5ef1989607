import type { Discount } from '../api/coupon.ts'
import type { DeliveryAddress } from '../domain/address.ts'
import type { Payment } from '../domain/payment.ts'
import type { Booking } from '../domain/records.ts'
import type { Rates } from '../domain/shippingRates.ts'
import { action } from './actions.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

/** What somebody wants to have sent, and where to. */
export interface Wish {
  readonly listingId: string
  /** Without one, an order that is paid keeps its own. */
  readonly addressTo?: DeliveryAddress
  readonly quantity?: number
  /** Only the rate is chosen and kept, for a bid or an offer. */
  readonly isAuction?: boolean
  /** The won auction or the accepted offer that is paid. */
  readonly bookingId?: string
}

export const reInitiateCheckoutScreen = action('RE_INITIATE_CHECKOUT_SCREEN')
export const fetchShippingRates = action('FETCH_SHIPPING_RATES_REQUEST', (payload: Wish) => ({ payload }))
export const shippingRatesLoaded = action('FETCH_SHIPPING_RATES_SUCCESS', (found: Rates & Pick<Wish, 'addressTo'>) => ({
  found,
}))
export const shippingRatesFailed = failure('FETCH_SHIPPING_RATES_ERROR')

/** Takes one of the rates, by its id, and goes on: to the payment, or back to the bid or the offer. */
export const chooseRate = action('SAVE_BOOKING_DETAILS_REQUESTED', (rateId: string) => ({ payload: { rateId } }))
export const rateChosen = action('SAVE_BOOKING_DETAILS_SUCCESS', (rate: ChosenRate) => rate)
export const rateChoiceFailed = failure('SAVE_BOOKING_DETAILS_ERROR')

/** Works out what the present choice costs; nothing is bought yet. */
export const previewOrder = action('INITIATE_BOOKING_REQUESTED')
/** The purchase has begun an order, or is found to have begun one; `payment` as far as it is known. */
export const orderFound = action('PURCHASE_ORDER_FOUND', (orderId: string | null, payment?: Payment) => ({
  orderId,
  payment,
}))
export const orderPreviewed = action('INITIATE_BOOKING_SUCCESS', (preview: Booking | null) => ({ preview }))
export const previewFailed = failure('INITIATE_BOOKING_ERROR')

/** By a card, or in four parts. */
export const payOrder = action('PAY_BOOKING_REQUESTED', (listingId: string, way: PaymentWay) => ({
  payload: { listingId, way },
}))
/** The provider was asked for the money, and nobody knows yet what it did. */
export const paymentUnsure = action('PAY_BOOKING_UNSURE')
export const orderPaid = action('PAY_BOOKING_SUCCESS')
export const paymentFailed = failure('PAY_BOOKING_ERROR')
/** In the browser, the page on which four payments are agreed lies over the app. */
export const paymentPageOpened = action('PAYMENT_PAGE_OPENED', (paymentPage: string) => ({ paymentPage }))
export const paymentPageLeft = action('PAYMENT_PAGE_LEFT')

export const verifyDiscountCode = action('VERIFY_DISCOUNT_CODE_REQUESTED', (discountCode: string) => ({
  payload: { discountCode },
}))
export const discountCodeVerified = action('VERIFY_DISCOUNT_CODE_SUCCESS', (discount: Discount) => ({ discount }))
export const discountCodeFailed = failure('VERIFY_DISCOUNT_CODEERROR')
export const resetDiscountCode = action('RESET_DISCOUNT_CODE')

export interface ChosenRate {
  /** Null where the seller ships. */
  readonly rateId: string | null
  /** In dollars. */
  readonly rateAmount?: number | string
}
export type PaymentWay =
  | { readonly isInFour: true }
  | { readonly isInFour?: false; readonly cardId: string; readonly isKept?: boolean }

/** One purchase, from the address to the payment. */
export interface CheckoutState extends Operation, Rates {
  readonly listingId: string | null
  readonly quantity: number
  readonly isAuction: boolean
  readonly addressTo?: DeliveryAddress
  /** Undefined until a rate is chosen. */
  readonly rateId?: string | null
  readonly rateAmount?: number | string
  /** The order that is paid: one from a bid or an offer, or what this purchase has begun. */
  readonly orderId: string | null
  readonly payment?: Payment
  /** What the present choice costs, as an order that is not there yet. */
  readonly preview: Booking | null
  readonly isPreviewing: boolean
  readonly errorPreview: StoredError | null
  readonly resultPreview: Result
  readonly isPaying: boolean
  readonly isUnsure: boolean
  readonly errorPayment: StoredError | null
  readonly resultPayment: Result
  readonly paymentPage: string | null
  readonly isLoadingVerifyDiscountCode: boolean
  readonly errorVerifyDiscountCode: StoredError | null
  readonly resultVerifyDiscountCode: Result
  readonly discount: Discount | null
  /** Whose session was lost on the way: only they find the purchase as they left it. */
  readonly waitsFor?: string
}

const noRates: Rates = {
  rates: [],
  noPromo: false,
  hasNoFlatRates: false,
  isDomesticShipping: false,
  ownShipping: false,
}
const noPreview = { preview: null, isPreviewing: false, errorPreview: null, resultPreview: null }
const noPayment = { isPaying: false, isUnsure: false, errorPayment: null, resultPayment: null, paymentPage: null }
const noDiscount = {
  isLoadingVerifyDiscountCode: false,
  errorVerifyDiscountCode: null,
  resultVerifyDiscountCode: null,
  discount: null,
}
const initial: CheckoutState = {
  ...idle,
  ...noRates,
  listingId: null,
  quantity: 1,
  isAuction: false,
  orderId: null,
  ...noPreview,
  ...noPayment,
  ...noDiscount,
}

export const checkoutScreen = reducer(initial, ({ on, reset, operation }) => [
  reset(reInitiateCheckoutScreen, () => initial),

  operation({ request: fetchShippingRates, success: shippingRatesLoaded, failure: shippingRatesFailed }),
  on(fetchShippingRates, (now, { payload }) => {
    const { listingId, addressTo, quantity = 1, isAuction = false, bookingId } = payload
    // An order that this purchase has begun moves on with the new choice.
    const begun = now.listingId === listingId && now.resultPayment !== 'success' ? now.orderId : null
    return {
      ...noRates,
      ...noPreview,
      listingId,
      addressTo,
      quantity,
      isAuction,
      orderId: bookingId ?? begun,
      rateId: undefined,
      rateAmount: undefined,
      errorPayment: null,
    }
  }),
  on(shippingRatesLoaded, (_, { found }) => found),
  operation({ request: chooseRate, success: rateChosen, failure: rateChoiceFailed }),
  on(chooseRate, () => ({ errorPayment: null })),
  on(rateChosen, (_, { rateId, rateAmount }) => ({ rateId, rateAmount, ...noPreview })),

  operation({
    request: previewOrder,
    success: orderPreviewed,
    failure: previewFailed,
    take: ['preview'],
    names: ['isPreviewing', 'errorPreview', 'resultPreview'],
  }),
  on([previewOrder, previewFailed], () => ({ preview: null, isUnsure: false })),
  on(orderFound, (_, { orderId, payment }) => ({ orderId, payment })),

  operation({
    request: payOrder,
    success: orderPaid,
    failure: paymentFailed,
    names: ['isPaying', 'errorPayment', 'resultPayment'],
  }),
  on([payOrder, orderPaid, paymentFailed], () => ({ isUnsure: false, paymentPage: null })),
  on(orderPaid, () => ({ preview: null })),
  on(paymentUnsure, () => ({ isUnsure: true, paymentPage: null })),
  on(paymentPageOpened, (_, { paymentPage }) => ({ paymentPage })),
  on(paymentPageLeft, () => ({ paymentPage: null })),

  operation({
    request: verifyDiscountCode,
    success: discountCodeVerified,
    failure: discountCodeFailed,
    take: ['discount'],
    names: ['isLoadingVerifyDiscountCode', 'errorVerifyDiscountCode', 'resultVerifyDiscountCode'],
  }),
  on(resetDiscountCode, () => noDiscount),
])

/** The session was lost: what was chosen waits for the same person. What ran has ended without a word. */
export const withoutSession = (now: CheckoutState, waitsFor?: string): CheckoutState => ({
  ...now,
  ...idle,
  ...noPreview,
  ...noPayment,
  ...noDiscount,
  waitsFor,
})
