import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import type { User } from '../../domain/records/records.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalizedIncluded } from '../normalise.ts'
import type { Call, QueryConfig } from '../query.ts'
import type { One } from '../resources.ts'
import { usersIn } from '../users/userRecord.ts'
import { getListingMapped } from './listingRecord.ts'
import { listingIncludes, listingUpdates, takeTurn } from './listings.ts'

interface Found {
  readonly listings: Readonly<Record<string, ListingNews>>
  readonly listing: ListingNews
  readonly users: Readonly<Record<string, User>>
}

/** A read or a change of one listing; its answer is the listing. One that a newer answer overtook changes nothing. */
export function queryFetchListing(id: string, call: Call): QueryConfig<Found> {
  const isNews = takeTurn(id)
  return {
    call,
    transform: (answer: One<'listing'>) => {
      const included = normalizedIncluded(answer.included)
      const listing = getListingMapped(answer.data, included)
      return { listing, listings: { [listing._id]: listing }, users: usersIn(included) }
    },
    update: { ...listingUpdates, listings: (now, next) => (isNews() ? listingUpdates.listings(now, next) : now) },
  }
}

/** A show's plants belong to its host, whom the room knows already. */
export const liveIncludes = { include: ['images', 'currentStock'] }
export const allVariants = {
  'fields.image': [
    'variants.square-small',
    'variants.square-small2x',
    'variants.default',
    'variants.facebook',
    'variants.twitter',
    'variants.scaled-small',
    'variants.scaled-medium',
    'variants.scaled-large',
    'variants.scaled-xlarge',
  ],
}
/** As everybody may see it; a draft is not found. */
export const fetchPublicListing = (client: MarketplaceClient, id: string) =>
  queryFetchListing(id, () => client.listings.show({ id, ...listingIncludes, ...allVariants }))
/** With what only its seller may see. */
export const fetchOwnListing = (client: MarketplaceClient, id: string) =>
  queryFetchListing(id, () => client.ownListings.show({ id, ...listingIncludes, ...allVariants }))

/** Second argument of every change: the answer is the whole listing, not only its id. */
export const commandOptions = { expand: true, ...listingIncludes, ...allVariants }
