import type { Data } from '../domain/records.ts'
import { idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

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

const noRates: Rates = { rates: [], isDomesticShipping: false, ownShipping: false, quantity: 1 }
const initial: CheckoutState = {
  ...idle,
  ...noRates,
  isLoadingSpeculativeBooking: false,
  bookingId: null,
  initialBookingId: null,
  listingId: null,
  payloadInitiateBooking: {},
  trackingData: {},
  isAuction: false,
  isOffer: false,
  paymentIntentClientSecret: null,
  isKlarnaPayment: false,
  isLoadingVerifyDiscountCode: false,
  errorVerifyDiscountCode: null,
  resultVerifyDiscountCode: null,
  discount: null,
}

export const checkoutScreen = reducer(initial, () => [])
