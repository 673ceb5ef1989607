import type { RouteName } from '../navigation/routes.ts'
import { bidFailed, bidPlaced, placeBid } from './buying/bids.ts'
import { offerFailed, offerPlaced, placeOffer } from './buying/offers.ts'
import { enquiryFailed, enquirySent, sendMessageForListingInformation } from './messages/askListingInformation.ts'
import { disputeFailed, disputeOrder, orderDisputed } from './orders/disputes.ts'
import { reviewFailed, reviewSent, sendReview } from './orders/reviews.ts'
import { idle, type Operation, reducer } from './reducer.ts'
import type { RootState } from './root.ts'
import * as invoices from './selling/billing.ts'
import * as writes from './selling/listingWrites.ts'
import * as payout from './selling/payoutAccount.ts'
import * as currentUser from './users/currentUser.ts'
import { updateUser, userUpdated, userUpdateFailed } from './users/user.ts'

/** The screen of a form, as one opens it. */
export type FormRoute = readonly [screen: FormScreen, params?: Readonly<Record<string, string | boolean>>]
type FormScreen = Extract<
  RouteName,
  | 'AddReview'
  | 'AskListingInformation'
  | 'BidListing'
  | 'Checkout'
  | 'Dispute'
  | 'EditListingOnlyStep'
  | 'EditListingPaymentStep'
  | 'EditUserInfo'
  | 'MakeListingOffer'
  | 'PaymentMethod'
  | 'QuickPayShippingStep'
  | `UpdateCurrentUser${'Bio' | 'Email' | 'Name' | 'Password'}`
  | 'WithdrawalsMethods'
>
/** A request that a form sent. */
export interface Sent {
  readonly form?: FormRoute
}

export interface Submission extends Operation {
  /** The listing that was written. */
  readonly listingId?: string
}
/** What became of each form that was sent, by where it is. What the app writes by itself is none of a form's business. */
type Submissions = Readonly<Record<string, Submission>>

const keyOf = (form: FormRoute) => JSON.stringify(form)
const saveOf = (request: Sent | undefined, save: Submission): Submissions =>
  request?.form ? { [keyOf(request.form)]: save } : {}

const { updateMyEmail, updateMyPassword, updateMyUserName, currentUserUpdated, currentUserUpdateFailed } = currentUser
const { attachPaymentMethod, detachPaymentMethod, paymentMethodAttached, paymentMethodDetached, paymentMethodFailed } =
  currentUser

const requests = [
  updateMyEmail,
  updateMyPassword,
  updateMyUserName,
  updateUser,
  sendMessageForListingInformation,
  placeBid,
  attachPaymentMethod,
  detachPaymentMethod,
  payout.createStripeAccountMaybe,
  payout.updateStripeAccount,
  placeOffer,
  disputeOrder,
  sendReview,
  writes.createListing,
  writes.createDraftListing,
  writes.updateListing,
  invoices.publishQuickListing,
]
const successes = [
  currentUserUpdated,
  userUpdated,
  enquirySent,
  bidPlaced,
  paymentMethodAttached,
  paymentMethodDetached,
  payout.stripeAccountCreated,
  payout.stripeAccountUpdated,
  offerPlaced,
  orderDisputed,
  reviewSent,
]
const written = [writes.listingCreated, writes.listingUpdated, invoices.quickListingPublished]
export const saveFailures = [
  currentUserUpdateFailed,
  userUpdateFailed,
  enquiryFailed,
  bidFailed,
  paymentMethodFailed,
  payout.stripeAccountCreationFailed,
  payout.stripeAccountUpdateFailed,
  offerFailed,
  disputeFailed,
  reviewFailed,
  writes.listingCreationFailed,
  writes.listingUpdateFailed,
  invoices.quickListingPublishFailed,
]

export const submissions = reducer<Submissions>({}, ({ on }) => [
  on(requests, (_, request) => saveOf(request, { ...idle, isLoading: true })),
  on(successes, (_, { request }) => saveOf(request, { ...idle, result: 'success' })),
  on(written, (_, { request, listingId }) => saveOf(request, { ...idle, result: 'success', listingId })),
  on(saveFailures, (_, { request, error }) => saveOf(request, { isLoading: false, error, result: 'failure' })),
])

export const selectSubmission =
  (form: FormRoute) =>
  ({ submissions }: RootState) =>
    submissions[keyOf(form)] ?? idle
