import { findSortOption } from '../../domain/listings/filters.ts'
import type { Data } from '../../domain/records/records.ts'
import { asCards, mostIds, queryListingsPage } from '../listings/listings.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import type { QueryConfig } from '../query.ts'
import { searchAnew } from './search.ts'
import { type Found, transformAlgoliaEntities } from './searchHits.ts'

/** One page of what can be bought, the most looked at first. */
export const fetchFeedPage = (client: MarketplaceClient, filters: Data, page: number) =>
  queryListingsPage(() =>
    client.listings.query({
      sort: findSortOption('trending'),
      ...filters,
      page,
      minStock: 0,
      per_page: 48,
      pub_closedAuction: false,
      pub_hasStock: true,
      pub_isPrivate: false,
      pub_type: 'sell,auction',
      ...asCards,
    }),
  )

/** Which plants of these genera, or of any, were made after a time. */
export const findNewest = (genera: readonly string[], newerThan: string): QueryConfig<readonly string[]> => ({
  call: () =>
    searchAnew('prod_fernquill_createdAt_desc', {
      query: '',
      hitsPerPage: mostIds,
      // Sellers write some of them, so they stand in quotes.
      filters: genera.map(genus => `attributes.publicData.genus:${JSON.stringify(genus)}`).join(' OR '),
    }),
  transform: (answer: Found) => transformAlgoliaEntities(answer, undefined, newerThan).listingsIds,
  update: {},
})
