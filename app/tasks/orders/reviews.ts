import { readOrder } from '../../api/orders/orders.ts'
import { storeForReview } from '../../api/orders/reviewMedia.ts'
import type { LocalFile } from '../../device/media/filePart'
import { storableError } from '../../domain/errors.ts'
import { isReached, reviewing } from '../../domain/orders/orderGoals.ts'
import { mediaOfReview, withMedia } from '../../domain/orders/reviewText.ts'
import type { Entities } from '../../domain/records/records.ts'
import { reviewFailed, reviewSent, sendReview } from '../../store/orders/reviews.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher } from '../watcher.ts'
import { moveOrder } from './moveOrder.ts'

export const reviewsWatcher: AppWatcher = ({ once }, services) => {
  const { client, tokenStore } = services
  /** Where files are that have arrived: another try sends none of them again. */
  const stored = new WeakMap<LocalFile, string>()

  once(
    sendReview,
    async (task, request) => {
      const { bookingId, role, reviewRating, reviewContent, media } = request.payload
      const fail = (answer: Parameters<typeof failureOf>[1]) => task.put(reviewFailed(failureOf(task, answer), request))

      // The storage takes the session as it is kept; a read renews one that has run out.
      const read = await task.run(readOrder(client, bookingId))
      if (!read.ok) return fail(read)
      const { starVouchVideoUrl: video, starVouchPhotoUrl: photo } =
        read.transformed.bookings[bookingId]?.attributes.metadata ?? {}
      const addresses = { video, photo }
      for (const medium of mediaOfReview) {
        const file = media[medium]
        if (!file || addresses[medium]) continue
        if (!stored.has(file)) {
          const session = await task.wait(tokenStore.getToken())
          const answer = await task.run(storeForReview(bookingId, file, session))
          if (!answer.ok) return fail({ ...answer, message: 'screen:reviews:MediaNotStored' })
          stored.set(file, answer.transformed.address)
        }
        addresses[medium] = stored.get(file)
      }

      const review = { reviewRating, reviewContent: withMedia(reviewContent, addresses) }
      const myId = selectCurrentUserId(task.state())
      const isOut = ({ reviews }: Pick<Entities, 'reviews'>) =>
        Object.values(reviews).some(({ authorId, content }) => authorId === myId && content === review.reviewContent)
      const moved = await moveOrder(task, services, bookingId, reviewing[role], review, isOut)
      if (moved.kind === 'done') return task.put(reviewSent(request))
      const isOtherOut = isReached(reviewing[role], task.state().entities.bookings[bookingId])
      fail(isOtherOut ? { ...moved.answer, message: 'screen:reviews:AlreadyReviewed' } : moved.answer)
    },
    (error, request) => reviewFailed(storableError(error), request),
    ({ payload }) => payload.bookingId,
  )
}
