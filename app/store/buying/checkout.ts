import type { UnknownAction } from '@reduxjs/toolkit'
import type { Discount } from '../../api/buying/coupon.ts'
import type { DeliveryAddress } from '../../domain/address.ts'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { ChosenCard } from '../../navigation/routes.ts'
import { action } from '../actions.ts'
import { byId, idle, reducer, type Operation, type Result, type StoredError } from '../reducer.ts'
import { deleteToken } from '../session.ts'

/** What somebody wants to have sent, and where to. */
export interface PurchaseChoice {
  readonly listingId: string
  /** Without one, an order that is paid keeps its own. */
  readonly addressTo?: DeliveryAddress
  readonly quantity?: number
  /** Only the rate is chosen and kept, for a bid or an offer. */
  readonly isAuction?: boolean
  /** The won auction or the accepted offer that is paid. */
  readonly bookingId?: string
}

/** Every action says which purchase it is about: checkouts can lie on each other. */
const about =
  <Args extends unknown[], Fields>(fields: (...args: Args) => Fields) =>
  (purchaseId: string, ...args: Args) => ({ purchaseId, ...fields(...args) })
const failed = about((error: StoredError) => ({ error }))
const plain = about(() => ({}))

/** Begins it anew, unless it is just being paid. */
export const reInitiateCheckoutScreen = action('RE_INITIATE_CHECKOUT_SCREEN', plain)
export const fetchShippingRates = action('FETCH_SHIPPING_RATES_REQUEST', (payload: PurchaseChoice) => ({
  purchaseId: purchaseIdOf(payload),
  payload,
}))
export const shippingRatesLoaded = action(
  'FETCH_SHIPPING_RATES_SUCCESS',
  about((found: Rates & Pick<PurchaseChoice, 'addressTo'>) => ({ found })),
)
export const shippingRatesFailed = action('FETCH_SHIPPING_RATES_ERROR', failed)
/** Asks again what the same choice costs, and leaves the buyer where they are. */
export const refreshShippingRates = action(
  'REFRESH_SHIPPING_RATES_REQUEST',
  about((choice: Pick<PurchaseChoice, 'listingId' | 'addressTo' | 'quantity'>) => ({ choice })),
)

/** Takes one of the rates, by its id, and goes on: to the payment, or back to the bid or the offer. */
export const chooseRate = action(
  'SAVE_BOOKING_DETAILS_REQUESTED',
  about((rateId: string) => ({ payload: { rateId } })),
)
export const rateChosen = action(
  'SAVE_BOOKING_DETAILS_SUCCESS',
  about((rate: ChosenRate) => rate),
)
export const rateChoiceFailed = action('SAVE_BOOKING_DETAILS_ERROR', failed)

/** Works out what the present choice costs; nothing is bought yet. */
export const previewOrder = action('INITIATE_BOOKING_REQUESTED', plain)
/** The purchase has begun an order, or is found to have begun one; `payment` as far as it is known. */
export const orderFound = action(
  'PURCHASE_ORDER_FOUND',
  about((orderId: string | null, payment?: Payment) => ({ orderId, payment })),
)
export const orderPreviewed = action(
  'INITIATE_BOOKING_SUCCESS',
  about((preview: Booking | null) => ({ preview })),
)
export const previewFailed = action('INITIATE_BOOKING_ERROR', failed)

/** With what it is to be paid; nothing is paid yet. */
export const chooseCard = action(
  'PURCHASE_CARD_CHOSEN',
  about((card: ChosenCard) => ({ card })),
)
/** By a card, or in four parts. */
export const payOrder = action(
  'PAY_BOOKING_REQUESTED',
  about((way: PaymentWay) => ({ payload: { way } })),
)
/** The provider was asked for the money, and nobody knows yet what it did. */
export const paymentUnsure = action('PAY_BOOKING_UNSURE', plain)
export const orderPaid = action(
  'PAY_BOOKING_SUCCESS',
  about((orderId: string) => ({ orderId })),
)
/** Its buyer has heard that the order is paid. */
export const purchaseTold = action('PURCHASE_TOLD', (orderId: string) => ({ orderId }))
export const paymentFailed = action('PAY_BOOKING_ERROR', failed)
/** The card that was to pay an order is the buyer's saved one from now on. */
export const keepPaidCard = action(
  'KEEP_PAID_CARD_REQUESTED',
  about((order: Booking, cardId: string) => ({ payload: { order, cardId } })),
)
/** In the browser, the page on which four payments are agreed lies over the app. */
export const paymentPageOpened = action(
  'PAYMENT_PAGE_OPENED',
  about((paymentPage: string) => ({ paymentPage })),
)
export const paymentPageLeft = action('PAYMENT_PAGE_LEFT', plain)

export const verifyDiscountCode = action(
  'VERIFY_DISCOUNT_CODE_REQUESTED',
  about((discountCode: string) => ({ payload: { discountCode } })),
)
export const discountCodeVerified = action(
  'VERIFY_DISCOUNT_CODE_SUCCESS',
  about((discount: Discount) => ({ discount })),
)
export const discountCodeFailed = action('VERIFY_DISCOUNT_CODEERROR', failed)
export const resetDiscountCode = action('RESET_DISCOUNT_CODE', plain)

export interface ChosenRate {
  /** Null where the seller ships. */
  readonly rateId: string | null
  /** In dollars. */
  readonly rateAmount?: number | string
}
export type PaymentWay =
  | { readonly isInFour: true }
  | { readonly isInFour?: false; readonly cardId: string; readonly isKept?: boolean }

/** A rate with what the screen showed then: the form beneath may ask for the rates of another address meanwhile. */
export interface PressedRate extends Pick<Rates, 'rates' | 'isDomesticShipping'> {
  readonly rateId: string
  readonly addressTo?: DeliveryAddress
}

/** One purchase, from the address to the payment. */
export interface CheckoutState extends Operation, Rates {
  /** Empty where no checkout was begun. */
  readonly listingId: string
  readonly quantity: number
  readonly isAuction: boolean
  readonly addressTo?: DeliveryAddress
  /** While a rate is on its way into the profile: the one that was pressed last. */
  readonly pressed?: PressedRate
  /** Undefined until a rate is chosen. */
  readonly rateId?: string | null
  readonly rateAmount?: number | string
  /** The order that is paid: one from a bid or an offer, or what this purchase has begun. */
  readonly orderId: string | null
  readonly payment?: Payment
  /** When its buyer first saw a price: what another device has bought since may be this very purchase. */
  readonly since?: Date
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
  /** A refused one stays chosen. */
  readonly card?: ChosenCard
}
/** By `purchaseIdOf`. */
type Purchases = Readonly<Record<string, CheckoutState>>

const noRates: Rates = {
  rates: [],
  noPromo: false,
  hasNoFlatRates: false,
  isDomesticShipping: false,
  ownShipping: false,
  membership: undefined,
}
const noPreview = { preview: null, isPreviewing: false, errorPreview: null, resultPreview: null }
const noPayment = { isPaying: false, isUnsure: false, errorPayment: null, resultPayment: null, paymentPage: null }
const noDiscount = {
  isLoadingVerifyDiscountCode: false,
  errorVerifyDiscountCode: null,
  resultVerifyDiscountCode: null,
  discount: null,
}
export const noCheckout: CheckoutState = {
  ...idle,
  ...noRates,
  listingId: '',
  quantity: 1,
  isAuction: false,
  orderId: null,
  ...noPreview,
  ...noPayment,
  ...noDiscount,
}

const purchase = reducer(noCheckout, ({ on, reset, operation }) => [
  reset(reInitiateCheckoutScreen, now => (now.isPaying ? now : noCheckout)),

  operation({
    request: [fetchShippingRates, refreshShippingRates],
    success: shippingRatesLoaded,
    failure: shippingRatesFailed,
  }),
  on(fetchShippingRates, (now, { payload }) => {
    const { listingId, addressTo, quantity = 1, isAuction = false, bookingId } = payload
    // An order that this purchase has begun moves on with the new choice.
    const begun = now.resultPayment === 'success' ? null : now.orderId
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
  on(chooseRate, ({ addressTo, rates, isDomesticShipping }, { payload }) => ({
    pressed: { rateId: payload.rateId, addressTo, rates, isDomesticShipping },
    errorPayment: null,
  })),
  on([fetchShippingRates, rateChosen, rateChoiceFailed], () => ({ pressed: undefined })),
  on(rateChosen, (_, { rateId, rateAmount }) => ({ rateId, rateAmount, ...noPreview })),
  // What was said of the card before is not said of this one.
  on(chooseCard, ({ card: before, errorPayment }, { card }) => ({
    card,
    errorPayment: card.id === before?.id ? errorPayment : null,
  })),

  operation({
    request: previewOrder,
    success: orderPreviewed,
    failure: previewFailed,
    take: ['preview'],
    names: ['isPreviewing', 'errorPreview', 'resultPreview'],
  }),
  on([previewOrder, previewFailed], ({ isPaying, isUnsure }) => ({ preview: null, isUnsure: isPaying && isUnsure })),
  on(orderPreviewed, ({ since }, { preview }) => ({ since: since ?? preview?.attributes.lastTransitionedAt })),
  on(orderFound, (_, { orderId, payment }) => ({ orderId, payment })),

  operation({
    request: payOrder,
    success: orderPaid,
    failure: paymentFailed,
    names: ['isPaying', 'errorPayment', 'resultPayment'],
  }),
  on([payOrder, orderPaid, paymentFailed], () => ({ isUnsure: false, paymentPage: null })),
  on(orderPaid, (_, { orderId }) => ({ orderId, preview: null, since: undefined })),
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

const purchases = byId('purchaseId', purchase)

/** By the order: several tasks may find out about a payment, and only the first tells it. */
export const toldPurchases = reducer<Readonly<Record<string, true | undefined>>>({}, ({ on }) => [
  on(purchaseTold, (_, { orderId }) => ({ [orderId]: true })),
])

/** What was chosen waits for whoever lost their session. What ran has ended without a word. */
const withoutSession = (purchases: Purchases): Purchases =>
  Object.fromEntries(
    Object.entries(purchases).map(([id, now]) => [
      id,
      { ...now, pressed: undefined, ...idle, ...noPreview, ...noPayment, ...noDiscount },
    ]),
  )

export const checkoutScreen = (now: Purchases = {}, action: UnknownAction) =>
  deleteToken.match(action) ? withoutSession(now) : purchases(now, action)
