import { mergeRecords } from '../../domain/records/entities.ts'
import type { Review } from '../../domain/records/records.ts'
import type { Entity, Included } from '../resources.ts'

export const reviewRecord = ({ id, relationships, ...review }: Entity<'review'>): Review => {
  const { type, rating, content = '', createdAt } = review
  return { _id: id, type, rating, content, createdAt, authorId: relationships.author }
}

export const reviewsIn = (included: Included): Record<string, Review> =>
  Object.fromEntries(Object.values(included.review ?? {}).map(review => [review.id, reviewRecord(review)]))

export const mergeReviews = mergeRecords<Review, Review>
