import type { DeliveryAddress, IntlShippingAddress } from '../domain/address.ts'
import type { Fees } from '../domain/buying/fees.ts'
import type { Rates, ShippingRate } from '../domain/buying/shippingRates.ts'
import type { TxRole } from '../domain/orders/orderProcess.ts'
import type { Data } from '../domain/records/records.ts'
import type { TypedMoney } from './money.ts'
import type { Token } from './tokenStore.ts'
import type { Uuid } from './uuid.ts'
import { apiGet, apiPost } from './webBackend.ts'

// Open to everybody.
const get =
  <Answer = unknown>(path: string) =>
  (query = '') =>
    apiGet<Answer>(path, query)
const post =
  <Body extends object, Answer = unknown>(path: string) =>
  (body: Body) =>
    apiPost<Answer>(path, body)

// For the person whose session it is: read it from the token store right before the call.
const getAs =
  <Answer = unknown>(path: string) =>
  (query: string, session: Token | null) =>
    apiGet<Answer>(path, query, session)
const postAs =
  <Body extends object, Answer = unknown>(path: string) =>
  (body: Body, session: Token | null) =>
    apiPost<Answer>(path, body, session)

/** A marketplace document within an answer of ours. */
type Document = { readonly data: unknown; readonly included?: unknown; readonly meta?: Data }
/** The identity token proves to the backend that the request comes from that person. */
interface AppleIdentity {
  readonly userId: string
  readonly firstName: string
  readonly lastName: string
  readonly email: string
  readonly emailVerified: true
  readonly idpToken: string
}
type Session = { readonly session: { readonly url: string } }

// Accounts.
export const getIsUnusedUsernameDiscourse = post<{ username: string }, boolean>('/api/unused-username-discourse')
export const updateUsername = postAs<{ username: string }>('/api/update-username')
export const getUserIdByUsername = post<{ username: string }, { userId: string }>('/api/get-user-by-username')
export const addToMailchimp = post<{ email: string }>('/api/mailchimp')
export const mobileLoginWithIdp = post<{ idpId: 'facebook'; idpClientId: string; idpToken: string }, Token>(
  '/api/auth/mobile-login-with-idp',
)
export const fbUserData = post<{ idpToken: string }, { email: string; first_name: string; last_name: string }>(
  '/api/auth/fb-user-data',
)
export const authenticateAppleSignIn = post<{ user: AppleIdentity }, { loginData: Token }>('/api/auth/apple-sign-in')
export const createUserWithAppleIdp = post<{ user: Data }>('/api/auth/create-user-with-apple')
export const postFollowUser = postAs<{ followedId: string }>('/api/follow-user')
export const getMyFollowed = getAs<Document>('/api/my-followed-users')
export const resetFollowBadge = postAs<{ followedId: string }>('/api/reset-follow-badge')
export const getSetupIntent = getAs<{ setupIntent: string }>('/api/setup-intent')
export const getMembershipCheckoutSession = postAs<{ planId: string; isAnnually: boolean }, Session>(
  '/api/membership/checkout-session',
)
export const getMembershipPortalSession = postAs<{ isSubscriptionUpdate: boolean }, Session>(
  '/api/membership/portal-session',
)

// Checkout, offers, bids and orders.
export const getShippingRates = postAs<
  { listingId: string; addressTo: DeliveryAddress; quantity: number; customerMembership?: string },
  Partial<Rates>
>('/api/shipping-rates')
export const getCouponDiscount = postAs<{ coupon: string }>('/api/get-coupon-discount')
interface Privileged {
  readonly hasAttemptedPayment?: boolean
  readonly isSpeculative: boolean
  readonly isLive: boolean
  readonly customerMembership?: string
  readonly rateAmount?: number | string
  readonly setupPaymentMethodForSaving?: boolean
  readonly bodyParams: Data
  readonly queryParams: Data
}
export const initiatePrivileged = postAs<Privileged, Document>('/api/initiate-privileged')
export const transitionPrivileged = postAs<Privileged, Document>('/api/transition-privileged')
export const updatePiMetadata = postAs<{ paymentIntentId: string; listingId: string }>('/api/pi-metadata-update')
export const transactionLineItemsWithShipping = postAs<
  { listingId: Uuid; orderData: { quantity: 1 }; params: Data; amount: number | null; rateAmount?: number | string },
  Data
>('/api/transaction-line-items-with-shipping')
interface Negotiators {
  readonly listingId: Uuid
  readonly senderId: Uuid
  readonly recipientId: Uuid
  readonly transitionRole: TxRole
}
interface Offer extends Negotiators {
  readonly offerAmount: TypedMoney
  readonly isInitiated: boolean
  readonly isInitiatedForAuction: boolean
}
export const makeOffer = postAs<Offer, Document>('/api/make-offer')
export const acceptOffer = postAs<Negotiators, Document>('/api/accept-offer')
export const bidListing = postAs<{ bidAmount: TypedMoney; listingId: Uuid; customerId: Uuid }>('/api/bid')
export const createShippingTransaction = postAs<{ transactionId: string }, Document>('/api/create-shipping-transaction')
export const handleDispute = postAs<{ transactionId: string; disputeReason: string }>('/api/dispute')
export const getFileSignature = postAs<
  { transactionId: string },
  { signature: string; apikey: string; cloudname: string; timestamp: number; publicId: string }
>('/api/file-signature')
export const exportTransactions = postAs<{ readyToShipOnly: boolean; date: unknown; rangeLabel: string }>(
  '/api/tx-export',
)

// Listings, live shows and what start-up reads.
export const getFqlFees = get<Fees>('/api/fees')
export const getIntlShippingAddress = get<IntlShippingAddress>('/api/intl-shipping-address')
export const countViewListing = post<{ listingId: string }>('/api/countView')
export const getMyPrivateListings = getAs<Document>('/api/my-private-listings')
export const getMyLives = getAs<Document>('/api/my-lives')
export const getActiveLives = getAs<Document>('/api/active-lives')
export const initShellBid = postAs<
  { liveId: string; listingId: Uuid; customerId: Uuid; providerId: Uuid; shippingRate: ShippingRate },
  Document
>('/api/init-shell-bid')
export const getShippingRatesFromUser = postAs<
  { userId: string; addressTo: DeliveryAddress; customerMembership?: string },
  Partial<Rates> & { readonly shippingAddressFrom?: DeliveryAddress }
>('/api/shipping-rates-from-user')
export const fetchLiveTxLineItems = postAs<
  { liveId: string; customerId: string; providerId: string; listingId: string },
  Data
>('/api/fetch-live-tx-line-items')
export const postStartLiveRecording = postAs<{ channel: string }, { resourceId: string; sid: string }>(
  '/api/start-live-recording',
)
export const postStopLiveRecording = postAs<{ channel: string; resourceId: string | null; sid: string | null }>(
  '/api/stop-live-recording',
)
export const postRequestBetaEarlyAccess = postAs<Record<string, never>>('/api/live/early-access-request')
export const postLiveStreamShippingEmail = postAs<{ liveId: string; providerId: string }>(
  '/api/live-stream-shipping-email',
)
export const postLiveHeartBeat = postAs<{ liveId: string }>('/api/live/heart-beat')
