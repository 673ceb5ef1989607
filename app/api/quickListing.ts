import { mostIds } from './listings.ts'
import { getListingMapped } from './listingRecord.ts'
import type { MarketplaceClient } from './marketplace.ts'
import { normalizedIncluded } from './normalise.ts'
import type { QueryConfig } from './query.ts'
import type { Many } from './resources.ts'

/**
 * The ids of the seller's invoices by those of their lines, as far as the newest listings tell. One that lacks its
 * stock is not finished, and does not count.
 */
export const findBilledLines = (client: MarketplaceClient): QueryConfig<ReadonlyMap<string, string>> => ({
  call: () =>
    client.ownListings.query({
      'fields.listing': ['privateData'],
      include: ['currentStock'],
      page: 1,
      per_page: mostIds,
    }),
  transform: ({ data = [], included }: Many<'listing'>) => {
    const records = normalizedIncluded(included)
    const found = data.map(listing => getListingMapped(listing, records))
    return new Map(
      found
        .filter(({ currentStock }) => currentStock)
        .flatMap(({ _id, privateData }) => ((privateData?.lineIds ?? []) as string[]).map(id => [id, _id] as const)),
    )
  },
  update: {},
})
