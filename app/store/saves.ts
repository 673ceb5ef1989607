import type { RouteName } from '../navigation/routes.ts'
import { enquiryFailed, enquirySent, sendMessageForListingInformation } from './askListingInformation.ts'
import { bidFailed, bidPlaced, placeBid } from './bids.ts'
import * as currentUser from './currentUser.ts'
import { offerFailed, offerPlaced, placeOffer } from './offers.ts'
import * as payout from './payoutAccount.ts'
import { disputeFailed, disputeOrder, orderDisputed } from './disputes.ts'
import { idle, type Operation, reducer } from './reducer.ts'
import { reviewFailed, reviewSent, sendReview } from './reviews.ts'
import type { RootState } from './root.ts'
import { updateUser, userUpdated, userUpdateFailed } from './user.ts'

/** The screen of a form, as one opens it. */
export type Form = readonly [screen: FormScreen, params?: Readonly<Record<string, string | boolean>>]
type FormScreen = Extract<
  RouteName,
  | 'AddReview'
  | 'AskListingInformation'
  | 'BidListing'
  | 'Checkout'
  | 'Dispute'
  | 'EditUserInfo'
  | 'MakeListingOffer'
  | 'PaymentMethod'
  | `UpdateCurrentUser${'Bio' | 'Email' | 'Name' | 'Password'}`
  | 'WithdrawalsMethods'
>
/** A request that a form sent. */
export interface Sent {
  readonly form?: Form
}

/** What became of each form that was sent, by where it is. What the app writes by itself is none of a form's business. */
type Saves = Readonly<Record<string, Operation>>

const keyOf = (form: Form) => JSON.stringify(form)
const saveOf = (request: Sent | undefined, save: Operation): Saves =>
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
]

export const saves = reducer<Saves>({}, ({ on }) => [
  on(requests, (_, request) => saveOf(request, { ...idle, isLoading: true })),
  on(successes, (_, { request }) => saveOf(request, { ...idle, result: 'success' })),
  on(saveFailures, (_, { request, error }) => saveOf(request, { isLoading: false, error, result: 'failure' })),
])

export const selectSave =
  (form: Form) =>
  ({ saves }: RootState) =>
    saves[keyOf(form)] ?? idle
