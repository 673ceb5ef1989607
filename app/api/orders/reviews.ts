import type { Entities, Review } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded, processJsonApiEntity } from '../normalise.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { Many } from '../resources.ts'
import { mergeUsers, nameFields, usersIn } from '../users/userRecord.ts'
import { mergeReviews, reviewRecord } from './reviewRecord.ts'

interface Reviewed extends Pick<Entities, 'reviews' | 'users'> {
  /** Reviews of the person as a seller. */
  readonly reviewsIdsOfProvider: readonly string[]
  /** Reviews of the person as a buyer. */
  readonly reviewsIdsOfCustomer: readonly string[]
}

/** The authors come along, with their names and pictures. */
export const queryFetchReviews = (call: Call): QueryConfig<Reviewed> => ({
  call,
  transform: ({ data = [], included }: Many<'review'>) => {
    const reviews = data.map(review => reviewRecord(processJsonApiEntity(review)))
    const idsOf = (type: Review['type']) => reviews.filter(review => review.type === type).map(({ _id }) => _id)
    return {
      reviews: Object.fromEntries(reviews.map(review => [review._id, review])),
      users: usersIn(normalizedIncluded(included)),
      reviewsIdsOfProvider: idsOf('ofProvider'),
      reviewsIdsOfCustomer: idsOf('ofCustomer'),
    }
  },
  update: { reviews: mergeReviews, users: mergeUsers },
})

/** Public reviews, newest first; `subject_id` names the person whom they are about. */
export const fetchReviewsRequest = (client: MarketplaceClient, params: { readonly subject_id: string }) =>
  queryFetchReviews(() =>
    client.reviews.query({
      state: 'public',
      include: ['author', 'author.profileImage'],
      'fields.user': nameFields,
      'fields.image': ['variants.square-small'],
      ...params,
    }),
  )
