import type { UnknownAction } from '@reduxjs/toolkit'
import type { RouteName } from '../navigation/routes.ts'
import type { Made } from './actions.ts'
import { idle, type Operation, type StoredError } from './reducer.ts'
import type { RootState } from './root.ts'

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
  | 'EditLiveSession'
  | 'EditUserInfo'
  | 'LiveSession'
  | 'LiveSessionWaiting'
  | 'MakeListingOffer'
  | 'PaymentMethod'
  | 'QuickPayShippingStep'
  | 'ScheduleNewLive'
  | 'SelectLiveModerators'
  | `UpdateCurrentUser${'Bio' | 'Email' | 'Name' | 'Password'}`
  | 'WithdrawalsMethods'
>
/** A request that a form sent. What the app writes by itself carries none. */
export interface Sent {
  readonly form?: FormRoute
}
/** What became of a request: it carries that, or where nobody may keep its values the form alone, and the error if it failed. */
interface Outcome {
  readonly request: Made<string, Sent> | Required<Sent>
  readonly error?: StoredError
  readonly listingId?: string
}
type Failure = Outcome & { readonly error: StoredError }

export interface Submission extends Operation {
  /** The listing that was written. */
  readonly listingId?: string
}

export const keyOf = (form: readonly [screen: RouteName, params?: object]) => JSON.stringify(form)

/** Any form's request that came to nothing. */
export const submissionFailed = {
  match: (action: UnknownAction): action is UnknownAction & Failure =>
    'error' in action && Boolean((action as UnknownAction & Partial<Outcome>).request?.form),
}

/** Any form's request. */
export const submitted = {
  match: (action: UnknownAction): action is UnknownAction & Required<Sent> => 'form' in action && Boolean(action.form),
}
export const submissionEnded = (form: FormRoute) => ({
  match: (action: UnknownAction): action is UnknownAction & Outcome => {
    const { request } = action as UnknownAction & Partial<Outcome>
    return request?.form !== undefined && keyOf(request.form) === keyOf(form)
  },
})

const outcomeOf = ({ error, listingId }: Outcome): Submission =>
  error ? { isLoading: false, error, result: 'failure' } : { ...idle, result: 'success', listingId }

/** What became of each form that was sent, by its route. */
export function submissions(
  all: Readonly<Record<string, Submission>> = {},
  action: UnknownAction & Partial<Sent & Outcome>,
) {
  const { form, request } = action
  if (form) return { ...all, [keyOf(form)]: { ...idle, isLoading: true } }
  return request?.form ? { ...all, [keyOf(request.form)]: outcomeOf({ ...action, request }) } : all
}

/** Whether any form is on its way: a log-out would lose it. */
export const selectIsSubmitting = ({ submissions }: RootState) =>
  Object.values(submissions).some(({ isLoading }) => isLoading)

export const selectSubmission =
  (form: FormRoute) =>
  ({ submissions }: RootState) =>
    submissions[keyOf(form)] ?? idle
