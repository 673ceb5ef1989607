/** One entry of the marketplace's error document. */
export interface ApiError {
  readonly status?: number
  readonly code?: string
  readonly meta?: { readonly stripeMessage?: string }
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

export const ERROR_CODE_TRANSACTION_LISTING_NOT_FOUND = 'transaction-listing-not-found'
export const ERROR_CODE_TRANSACTION_INVALID_TRANSITION = 'transaction-invalid-transition'
export const ERROR_CODE_TRANSACTION_ALREADY_REVIEWED_BY_CUSTOMER = 'transaction-already-reviewed-by-customer'
export const ERROR_CODE_TRANSACTION_ALREADY_REVIEWED_BY_PROVIDER = 'transaction-already-reviewed-by-provider'
export const ERROR_CODE_TRANSACTION_BOOKING_TIME_NOT_AVAILABLE = 'transaction-booking-time-not-available'
export const ERROR_CODE_PAYMENT_FAILED = 'transaction-payment-failed'
export const ERROR_CODE_CHARGE_ZERO_PAYIN = 'transaction-charge-zero-payin'
export const ERROR_CODE_EMAIL_TAKEN = 'email-taken'
export const ERROR_CODE_EMAIL_NOT_FOUND = 'email-not-found'
export const ERROR_CODE_EMAIL_NOT_VERIFIED = 'email-unverified'
export const ERROR_CODE_TOO_MANY_VERIFICATION_REQUESTS = 'email-too-many-verification-requests'
export const ERROR_CODE_UPLOAD_OVER_LIMIT = 'request-upload-over-limit'
export const ERROR_CODE_MISSING_STRIPE_ACCOUNT = 'transaction-missing-stripe-account'

type Stored = { readonly status?: number; readonly apiErrors?: readonly unknown[] } | null | undefined

const someEntry = (error: Stored, test: (entry: ApiError) => boolean) =>
  (error?.apiErrors ?? []).some(entry => test(entry as ApiError))
const hasCode =
  (...codes: string[]) =>
  (error: Stored) =>
    someEntry(error, ({ code }) => codes.includes(code ?? ''))
const hasStatus = (status: number) => (error: Stored) => error?.status === status
/** The payment provider's own words are all that tells one refused payment from another. */
const hasPaymentMessage = (pattern: RegExp) => (error: Stored) =>
  someEntry(
    error,
    ({ status, code, meta }) =>
      status === 402 && code === ERROR_CODE_PAYMENT_FAILED && pattern.test(meta?.stripeMessage ?? ''),
  )

export const isSignupEmailTakenError = hasCode(ERROR_CODE_EMAIL_TAKEN)
export const isChangeEmailTakenError = isSignupEmailTakenError
export const isChangeEmailWrongPassword = hasStatus(403)
export const isChangePasswordWrongPassword = hasStatus(403)
export const isTooManyEmailVerificationRequestsError = hasCode(ERROR_CODE_TOO_MANY_VERIFICATION_REQUESTS)
export const isUploadImageOverLimitError = hasCode(ERROR_CODE_UPLOAD_OVER_LIMIT)
export const isPasswordRecoveryEmailNotFoundError = hasCode(ERROR_CODE_EMAIL_NOT_FOUND)
export const isPasswordRecoveryEmailNotVerifiedError = hasCode(ERROR_CODE_EMAIL_NOT_VERIFIED)
export const isTransactionInitiateListingNotFoundError = hasCode(ERROR_CODE_TRANSACTION_LISTING_NOT_FOUND)
export const isTransactionInitiateMissingStripeAccountError = hasCode(ERROR_CODE_MISSING_STRIPE_ACCOUNT)
export const isTransactionInitiateBookingTimeNotAvailableError = hasCode(
  ERROR_CODE_TRANSACTION_BOOKING_TIME_NOT_AVAILABLE,
)
export const isTransactionZeroPaymentError = hasCode(ERROR_CODE_CHARGE_ZERO_PAYIN)
export const isTransactionInitiateAmountTooLowError = (error: Stored) =>
  isTransactionZeroPaymentError(error) || hasPaymentMessage(/^Amount must (be|convert to) at least/)(error)
export const isTransactionChargeDisabledError = hasPaymentMessage(
  /^Your account cannot currently make charges\.|verification.disabled_reason/,
)
export const isTransactionsTransitionInvalidTransition = (error: Stored) =>
  hasStatus(409)(error) && hasCode(ERROR_CODE_TRANSACTION_INVALID_TRANSITION)(error)
export const isTransactionsTransitionAlreadyReviewed = (error: Stored) =>
  hasStatus(409)(error) &&
  hasCode(
    ERROR_CODE_TRANSACTION_ALREADY_REVIEWED_BY_CUSTOMER,
    ERROR_CODE_TRANSACTION_ALREADY_REVIEWED_BY_PROVIDER,
  )(error)
export const isStripeInvalidPostalCode = (error: Stored) =>
  someEntry(error, ({ meta }) => /^Invalid [A-Z]{2} postal code$/.test(meta?.stripeMessage ?? ''))
