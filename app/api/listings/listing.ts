import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import { createOrder } from '../../domain/inOrder.ts'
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

const queryListing = (call: Call, isNews: () => boolean): QueryConfig<Found> => ({
  call,
  transform: (answer: One<'listing'>) => {
    const included = normalizedIncluded(answer.included)
    const listing = getListingMapped(answer.data, included)
    return { listing, listings: { [listing._id]: listing }, users: usersIn(included) }
  },
  update: { ...listingUpdates, listings: (now, next) => (isNews() ? listingUpdates.listings(now, next) : now) },
})

/** A read of one listing. One that a newer answer overtook changes nothing. */
export const queryFetchListing = (id: string, call: Call) => queryListing(call, takeTurn(id))

const takeChange = createOrder()

/** A change of one listing, which its answer tells whole: whatever was read while it was on its way may be older. */
export function queryChangeListing(id: string, call: Call) {
  const isLatest = takeChange(id)
  return queryListing(call, () => isLatest() && takeTurn(id)())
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
