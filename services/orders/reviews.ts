/*
 * Saves what one side of an order writes about the other and, when a customer wrote it, adds the
 * rating to the seller's tally, with the input checked before anything is stored.
 */
import type { UserMetadata } from '../../app/domain/records/userData.ts'
import { invalid } from '../http/refusal.ts'
import { namedId } from '../ids.ts'
import { saveUser } from '../marketplace/keep.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import type { Step } from './process.ts'

/** Steps by which one side reviews the other publish what it wrote; a seller's stars count up. */
export const leaveReview = (store: Store, order: Order, { transition, by, createdAt, params = {} }: Step) => {
  const side = /^transition\/review-\d-by-(customer|provider)$/.exec(transition)?.[1]
  // An operator moves an order on without an opinion.
  if (!side || by === 'operator') return
  const { reviewRating: rating, reviewContent: content } = params
  // `includes` compares strictly, so 4.5 and the text '5' are both refused; an empty content
  // passes.
  if (typeof rating !== 'number' || ![1, 2, 3, 4, 5].includes(rating) || typeof content !== 'string')
    throw invalid('reviewRating: 1 to 5, reviewContent: a text.')

  const isOfProvider = side === 'customer'
  const { customerId, providerId } = order
  store.save('reviews', {
    id: namedId('reviews', `${order.id} by ${side}`),
    orderId: order.id,
    type: isOfProvider ? 'ofProvider' : 'ofCustomer',
    authorId: isOfProvider ? customerId : providerId,
    subjectId: isOfProvider ? providerId : customerId,
    rating,
    content,
    createdAt,
  })
  // False for a review of a customer, so nothing is counted then.
  const seller = isOfProvider && store.get('users', providerId)
  if (!seller) return
  // A seller without reviews starts from 0. Ratings are summed, not averaged: a 4 and then a 5
  // give 2 reviews and a total of 9.
  const { starVouchNumberOfReviews = 0, starVouchTotalRating = 0 } = seller.metadata as UserMetadata
  const stars = {
    starVouchNumberOfReviews: starVouchNumberOfReviews + 1,
    starVouchTotalRating: starVouchTotalRating + rating,
  }
  saveUser(store, { ...seller, metadata: { ...seller.metadata, ...stars } })
}
