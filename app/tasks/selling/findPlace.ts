import { fetchOwnListing } from '../../api/listings/listing.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { QueryResult } from '../../api/query.ts'
import { findOwnListings } from '../../api/selling/listingWrites.ts'
import type { Task } from '../../store/runner.ts'
import { type IsOurs, madeBy, readOurs } from './findOurs.ts'
import type { Seen } from './writeListing.ts'

export interface Place {
  /** It is not to be published yet. */
  readonly isDraft?: boolean
  /** The draft that the form was opened with. */
  readonly draftListingId?: string
  /** Tells the listing that an earlier try has made; otherwise the id of the form does. */
  readonly isOurs: IsOurs
}

/** The draft that a form was opened with, or what an earlier try of it has made; as it is by now. */
export async function findPlace(
  task: Task,
  client: MarketplaceClient,
  { isDraft, draftListingId, isOurs }: Place,
): Promise<QueryResult<Seen>> {
  const opened = draftListingId ? await task.run(fetchOwnListing(client, draftListingId)) : undefined
  // A draft that was deleted on another device is made anew of what this form holds.
  if (!opened || opened.status === 404) return readOurs(task, client, isOurs)
  const { state, privateData } = opened.transformed?.listing ?? {}
  if (isDraft || state !== 'draft' || !privateData?.formId) return opened
  // It may have arrived so late that another try of its form had made one more, and published that.
  const isTwin = madeBy(privateData.formId)
  const twins = await task.run(findOwnListings(client, isTwin))
  if (!twins.ok) return twins
  return twins.transformed.some(({ state }) => state !== 'draft') ? readOurs(task, client, isTwin) : opened
}
