import type { IntlShippingAddress } from '../domain/address.ts'
import type { Fees } from '../domain/fees.ts'
import type { Data } from '../domain/records.ts'
import type { types } from './marketplace.ts'
import type { Token } from './tokenStore.ts'
import { apiGet, apiPost } from './webBackend.ts'

type Uuid = types.UUID

const get =
  <Answer = unknown>(path: string) =>
  (query = '', token?: Token | null) =>
    apiGet<Answer>(path, query, token)

const post =
  <Body extends object, Answer = unknown>(path: string) =>
  (body: Body, token?: Token | null) =>
    apiPost<Answer>(path, body, token)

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

// Accounts. Where a token is named, the caller reads it from the token store right before the call.
export const getIsUnusedUsernameDiscourse = post<{ username: string }, boolean>('/api/unused-username-discourse')
/** Token. */
export const updateUsername = post<{ username: string }>('/api/update-username')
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
/** Token. */
export const postFollowUser = post<{ followedId: string }>('/api/follow-user')
/** Token. */
export const getMyFollowed = get<Document>('/api/my-followed-users')
/** Token. */
export const resetFollowBadge = post<{ followedId: string }>('/api/reset-follow-badge')
/** Token. */
export const getSetupIntent = get<{ setupIntent: string }>('/api/setup-intent')
/** Token. */
export const getMembershipCheckoutSession = post<{ planId: string; isAnnually: boolean }, Session>(
  '/api/membership/checkout-session',
)
/** Token. */
export const getMembershipPortalSession = post<{ isSubscriptionUpdate: boolean }, Session>(
  '/api/membership/portal-session',
)

// Checkout, offers, bids and orders: all with the token.
export const getShippingRates = post<
  { listingId: string; addressTo: Data; quantity: number; customerMembership?: string },
  Data
>('/api/shipping-rates')
export const getCouponDiscount = post<{ coupon: string }>('/api/get-coupon-discount')
interface Privileged {
  readonly hasAttemptedPayment?: boolean
  readonly isSpeculative: boolean
  readonly customerMembership?: string
  readonly rateAmount?: string
  readonly bodyParams: Data
  readonly queryParams: Data
}
export const initiatePrivileged = post<Privileged, Document>('/api/initiate-privileged')
export const transitionPrivileged = post<Privileged, Document>('/api/transition-privileged')
export const updatePiMetadata = post<{ paymentIntentId: string; listingId: string }>('/api/pi-metadata-update')
export const transactionLineItemsWithShipping = post<
  { listingId: Uuid; orderData: { quantity: 1 }; params: Data; amount: number | null; rateAmount?: string },
  Data
>('/api/transaction-line-items-with-shipping')
interface Offer extends Data {
  readonly listingId: Uuid
  readonly senderId: Uuid
  readonly recipientId: Uuid
}
export const makeOffer = post<Offer, Document>('/api/make-offer')
export const acceptOffer = post<Offer, Document>('/api/accept-offer')
export const bidListing = post<{ bidAmount: number; listingId: Uuid; customerId: Uuid }>('/api/bid')
export const createShippingTransaction = post<{ transactionId: string }, Document>('/api/create-shipping-transaction')
export const handleDispute = post<{ transactionId: string; disputeReason: string }>('/api/dispute')
export const getFileSignature = post<
  { transactionId: string },
  { signature: string; apikey: string; cloudname: string; timestamp: number; publicId: string }
>('/api/file-signature')
export const exportTransactions = post<{ readyToShipOnly: boolean; date: unknown; rangeLabel: string }>(
  '/api/tx-export',
)

// Listings, live shows and what start-up reads.
export const getFqlFees = get<Fees>('/api/fees')
export const getIntlShippingAddress = get<IntlShippingAddress>('/api/intl-shipping-address')
export const countViewListing = post<{ listingId: string }>('/api/countView')
/** Token. */
export const getMyPrivateListings = get<Document>('/api/my-private-listings')
/** Token. */
export const getMyLives = get<Document>('/api/my-lives')
/** Token. */
export const getActiveLives = get<Document>('/api/active-lives')
/** Token. */
export const initShellBid = post<
  { liveId: Uuid; listingId: Uuid; customerId: Uuid; providerId: Uuid; shippingRate: unknown },
  Document
>('/api/init-shell-bid')
/** Token. */
export const getShippingRatesFromUser = post<{ userId: string; addressTo: Data; customerMembership?: string }, Data>(
  '/api/shipping-rates-from-user',
)
/** Token: the answer names a buyer. */
export const fetchLiveTxLineItems = post<
  { liveId: string; customerId: string; providerId: string; listingId: string },
  Data
>('/api/fetch-live-tx-line-items')
/** Token. */
export const postStartLiveRecording = post<{ channel: string }, { resourceId: string; sid: string }>(
  '/api/start-live-recording',
)
/** Token. */
export const postStopLiveRecording = post<{ channel: string; resourceId: string | null; sid: string | null }>(
  '/api/stop-live-recording',
)
/** Token. */
export const postRequestBetaEarlyAccess = post<Record<string, never>>('/api/live/early-access-request')
/** Token: only the host may send the labels. */
export const postLiveStreamShippingEmail = post<{ liveId: string; providerId: string }>(
  '/api/live-stream-shipping-email',
)
/** Token. */
export const postLiveHeartBeat = post<{ liveId: string }>('/api/live/heart-beat')
