import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { MediumOfReview } from '../../domain/orders/reviewText.ts'
import { action, type ActionOf } from '../actions.ts'
import type { StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'
import type { PickedPicture } from '../users/user.ts'

interface Draft {
  readonly bookingId: string
  /** Who writes. */
  readonly role: TxRole
  readonly reviewRating: number
  readonly reviewContent: string
  readonly media: { readonly [medium in MediumOfReview]?: PickedPicture }
}

export const reviewForm = (bookingId: string): FormRoute => ['AddReview', { bookingId }]
export const sendReview = action('SEND_REVIEW_REQUESTED', (payload: Draft) => ({
  payload,
  form: reviewForm(payload.bookingId),
}))
type Review = ActionOf<typeof sendReview>
export const reviewSent = action('SEND_REVIEW_SUCCESS', (request: Review) => ({ request }))
export const reviewFailed = action('SEND_REVIEW_ERROR', (error: StoredError, request: Review) => ({ error, request }))
