import { withOwnAddresses } from '../http/ownAddresses.ts'
import type { Review } from '../records.ts'
import type { Resource } from './document.ts'
import { query } from './operation.ts'
import { pageOf } from './params.ts'
import { type Around, person } from './userResource.ts'

export const reviewResource = (review: Review, around: Around): Resource => ({
  id: review.id,
  type: 'review',
  attributes: () => ({
    type: review.type,
    state: 'public',
    rating: review.rating,
    content: review.content && withOwnAddresses(review.content, around.origin),
    createdAt: new Date(review.createdAt),
    deleted: false,
  }),
  relations: { author: person(review.authorId, around), subject: person(review.subjectId, around) },
})

export const reviewRoutes = [
  query('reviews/query', ask => {
    const { subjectId } = ask.params
    const found = ask.services.store
      .all('reviews')
      .filter(review => !subjectId || review.subjectId === subjectId)
      .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))
    const { items, meta } = pageOf(found, ask.params)
    return { resources: items.map(review => reviewResource(review, ask)), meta }
  }),
]
