import { action, type ActionOf } from '../actions.ts'
import type { StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

export const questionForm = (listingId: string): FormRoute => ['AskListingInformation', { listingId }]
export const sendMessageForListingInformation = action(
  'ASK_LISTING_INFORMATION_REQUESTED',
  (listingId: string, message: string) => ({ payload: { listingId, message }, form: questionForm(listingId) }),
)
type Question = ActionOf<typeof sendMessageForListingInformation>
export const enquirySent = action('ASK_LISTING_INFORMATION_SUCCESS', (request: Question) => ({ request }))
export const enquiryFailed = action('ASK_LISTING_INFORMATION_ERROR', (error: StoredError, request: Question) => ({
  error,
  request,
}))
