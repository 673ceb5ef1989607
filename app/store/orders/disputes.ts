import { action, type ActionOf } from '../actions.ts'
import type { StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

export const disputeForm = (bookingId: string): FormRoute => ['Dispute', { bookingId }]
export const disputeOrder = action('DISPUTE_ORDER_REQUESTED', (bookingId: string, disputeReason: string) => ({
  payload: { bookingId, disputeReason },
  form: disputeForm(bookingId),
}))
type Dispute = ActionOf<typeof disputeOrder>
export const orderDisputed = action('DISPUTE_ORDER_SUCCESS', (request: Dispute) => ({ request }))
export const disputeFailed = action('DISPUTE_ORDER_ERROR', (error: StoredError, request: Dispute) => ({
  error,
  request,
}))
