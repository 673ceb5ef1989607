import type { MarketplaceClient } from '../marketplace.ts'
import type { Answer, QueryConfig } from '../query.ts'

/** Asks for one resource of a list, to learn from its paging how long the list is. */
const countOf = (list: (query: object) => Promise<Answer>, query: object): QueryConfig<number> => ({
  call: () => list({ ...query, per_page: 1 }),
  transform: ({ meta }: { meta?: { totalItems?: number } }) => meta?.totalItems ?? 0,
  update: {},
})

/** What a person offers in public. */
export const countListings = (client: MarketplaceClient, authorId: string) =>
  countOf(client.listings.query, { authorId, pub_type: 'sell,auction', pub_isPrivate: false })

/** Public reviews about a person, as seller and as buyer together. */
export const countReviews = (client: MarketplaceClient, subjectId: string) =>
  countOf(client.reviews.query, { subject_id: subjectId, state: 'public' })
