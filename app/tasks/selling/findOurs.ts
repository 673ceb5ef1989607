import { fetchOwnListing } from '../../api/listings/listing.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { QueryResult } from '../../api/query.ts'
import { findOwnListings, moveListing } from '../../api/selling/listingWrites.ts'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import type { Task } from '../../store/runner.ts'
import type { Seen } from './writeListing.ts'

export type IsOurs = (listing: ListingNews) => boolean

/** The listing that the form of this id has made. */
export const madeBy =
  (formId: string): IsOurs =>
  ({ privateData }) =>
    privateData?.formId === formId

/**
 * The listing that a form has made, if there is one. Browsers and phones send a request again by themselves when its
 * connection breaks, and may so have made it twice; another tab may be at the same invoice. Then the other draft goes:
 * all keep the one that is public, else the oldest.
 */
export async function findOurs(task: Task, client: MarketplaceClient, isOurs: IsOurs): Promise<QueryResult<Seen>> {
  const found = await task.run(findOwnListings(client, isOurs))
  if (!found.ok) return found
  const ours = found.transformed
  const listing = ours.find(({ state }) => state !== 'draft') ?? ours.at(-1)
  for (const twin of ours) {
    if (twin === listing || twin.state !== 'draft') continue
    const gone = await task.run(moveListing(client, twin._id, 'discardDraft'))
    if (!gone.ok && gone.status !== 404) return gone
  }
  return { ...found, transformed: { listing } }
}

/** The same with all that there is to know of it. */
export async function readOurs(task: Task, client: MarketplaceClient, isOurs: IsOurs): Promise<QueryResult<Seen>> {
  const found = await findOurs(task, client, isOurs)
  const { listing } = found.transformed ?? {}
  return listing ? task.run(fetchOwnListing(client, listing._id)) : found
}
