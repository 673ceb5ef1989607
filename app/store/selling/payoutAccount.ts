import type { BankAccount, PayoutRecord } from '../../domain/selling/payout.ts'
import { action } from '../actions.ts'
import { failure, idle, reducer, type Operation, type StoredError } from '../reducer.ts'
import type { FormRoute, Sent } from '../submissions.ts'
import type { PickedPicture } from '../users/user.ts'

export const bankForm: FormRoute = ['WithdrawalsMethods']
/** Of the first listing. */
export const payoutStep: FormRoute = ['EditListingPaymentStep']
/** The outcomes name the form alone: its bank details are nobody's business once they were sent. */
const request: Sent = { form: bankForm }

export const createStripeAccountMaybe = action(
  'CREATE_STRIPE_ACCOUNT_REQUESTED',
  (values: PayoutRecord, form = bankForm) => ({ payload: { values }, form }),
)
export const updateStripeAccount = action('UPDATE_STRIPE_ACCOUNT_REQUESTED', (values: BankAccount) => ({
  payload: { values },
  ...request,
}))
export const stripeAccountCreated = action('CREATE_STRIPE_ACCOUNT_SUCCESS', (form = bankForm) => ({
  request: { form },
}))
export const stripeAccountUpdated = action('UPDATE_STRIPE_ACCOUNT_SUCCESS', () => ({ request }))
export const stripeAccountCreationFailed = action(
  'CREATE_STRIPE_ACCOUNT_FAIL',
  (error: StoredError, form = bankForm) => ({
    error,
    request: { form },
  }),
)
export const stripeAccountUpdateFailed = action('UPDATE_STRIPE_ACCOUNT_FAIL', (error: StoredError) => ({
  error,
  request,
}))

/** The address of the page goes to whoever asked, past the store: it carries the session. */
export const findPayoutPage = action('FIND_PAYOUT_PAGE_REQUESTED', (open: (url: string) => void) => ({ open }))

/** `done` gets the id of the photo, or nothing where it was not taken. */
export const uploadIdentityDocument = action(
  'UPLOAD_IDENTITY_DOCUMENT_REQUESTED',
  (photo: PickedPicture, done: (id?: string) => void) => ({ photo, done }),
)

export const fetchStripeAccountLink = action('FETCH_STRIPE_ACCOUNT_LINK_REQUESTED')
export const stripeAccountLinkLoaded = action('FETCH_STRIPE_ACCOUNT_LINK_SUCCESS', (stripeAccountLink: string) => ({
  stripeAccountLink,
}))
export const stripeAccountLinkFailed = failure('FETCH_STRIPE_ACCOUNT_LINK_ERROR')
export const setHasConsultedStripeWarning = action('SET_HAS_CONSULTED_STRIPE_WARNING')

/** The page where the payment provider asks a seller for what it still needs. */
export interface PayoutAccountState extends Operation {
  readonly stripeAccountLink: string | null
  /** The warning about the payout account was seen in this run. */
  readonly hasConsultedStripeWarning: boolean
}

const initial: PayoutAccountState = { ...idle, stripeAccountLink: null, hasConsultedStripeWarning: false }

export const payoutAccount = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchStripeAccountLink,
    success: stripeAccountLinkLoaded,
    failure: stripeAccountLinkFailed,
    take: ['stripeAccountLink'],
  }),
  on(fetchStripeAccountLink, () => ({ stripeAccountLink: null })),
  on(setHasConsultedStripeWarning, () => ({ hasConsultedStripeWarning: true })),
])
