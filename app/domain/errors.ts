/** One entry of the marketplace's error document. */
export interface ApiError {
  readonly status?: number
  readonly code?: string
}

/** An error as the store keeps it. */
export interface StorableError {
  readonly type: 'error'
  readonly name?: string
  readonly message?: string
  readonly status?: number
  readonly statusText?: string
  readonly apiErrors: readonly ApiError[]
}

/** Of whatever a task caught, only what is safe and useful to keep: no request, no headers. */
export function storableError(caught?: unknown): StorableError {
  const { name, message, status, statusText, body } = (caught ?? {}) as Partial<StorableError> & {
    body?: { errors?: unknown } | null
  }
  const errors = body?.errors
  return { type: 'error', name, message, status, statusText, apiErrors: Array.isArray(errors) ? errors : [] }
}

/** The payment provider names the field that it did not accept. */
export interface ProviderError {
  readonly type: 'stripe'
  readonly error: string
  readonly status?: number
}

export function providerError(answer: { readonly status?: number; readonly body?: unknown }) {
  const { error } = (answer.body ?? {}) as { error?: { param?: unknown } }
  return typeof error?.param === 'string'
    ? ({ type: 'stripe', error: error.param, status: answer.status } satisfies ProviderError)
    : storableError(answer)
}

/** The server turned the request itself down; it was neither out of reach nor busy. */
export const isRefusal = (status = 0) => status >= 400 && status < 500 && status !== 429

/** Among the refusals, how a session that is no longer good is answered. */
export const isDenied = (status = 0) => status === 401 || status === 403

/** Nothing has the id that was asked for, or nothing could have it. */
export const isFinalRefusal = (status?: number) => isRefusal(status) && !isDenied(status)

type Stored = { readonly status?: number; readonly apiErrors?: readonly unknown[] } | null | undefined

const hasCode = (code: string) => (error: Stored) =>
  (error?.apiErrors ?? []).some(entry => (entry as ApiError | null)?.code === code)
const hasStatus = (status: number) => (error: Stored) => error?.status === status

export const isSignupEmailTakenError = hasCode('email-taken')
export const isChangeEmailTakenError = isSignupEmailTakenError
export const isChangeEmailWrongPassword = hasStatus(403)
export const isChangePasswordWrongPassword = hasStatus(403)
export const isTooManyEmailVerificationRequestsError = hasCode('email-too-many-verification-requests')
export const isUploadImageOverLimitError = hasCode('request-upload-over-limit')
export const isPasswordRecoveryEmailNotFoundError = hasCode('email-not-found')
export const isPasswordRecoveryEmailNotVerifiedError = hasCode('email-unverified')
export const isTransactionInitiateListingNotFoundError = hasCode('transaction-listing-not-found')
export const isTransactionInitiateMissingStripeAccountError = hasCode('transaction-missing-stripe-account')
export const isTransactionInitiateBookingTimeNotAvailableError = hasCode('transaction-booking-time-not-available')
export const isTransactionZeroPaymentError = hasCode('transaction-charge-zero-payin')
