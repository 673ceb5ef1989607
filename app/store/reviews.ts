import type { Booking } from '../domain/records.ts'
import { action } from './actions.ts'
import { failure, idle, reducer } from './reducer.ts'

export const initReview = action('INIT_REVIEW_REQUESTED')
export const sendReview = action(
  'SEND_REVIEW_REQUESTED',
  (tx: Booking, role: string, reviewRating: number, reviewContent: string) => ({
    payload: { tx, role, reviewRating, reviewContent },
  }),
)
export const reviewSent = action('SEND_REVIEW_SUCCESS')
export const reviewFailed = failure('SEND_REVIEW_ERROR')

export const addReviewsScreen = reducer(idle, ({ on, operation }) => [
  operation({ request: sendReview, success: reviewSent, failure: reviewFailed }),
  on(initReview, () => idle),
])
