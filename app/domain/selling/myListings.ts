import type { Table } from '../records/entities.ts'
import type { Listing } from '../records/records.ts'

/** Invoices, live shows and the plants of these have pages of their own. */
const isPlant = ({ deleted, publicData: { isPrivate, type, liveId } }: Listing) =>
  !deleted && !isPrivate && type !== 'live' && liveId === undefined

/** Of one's own listings the plants, as their seller looks for them; each list in the order of the ids. */
export function splitMyListings(ids: readonly string[], listings: Table<Listing>) {
  const drafts: string[] = []
  const published: string[] = []
  for (const id of ids) {
    const listing = listings[id]
    if (listing && isPlant(listing)) (listing.state === 'draft' ? drafts : published).push(id)
  }
  return { drafts, published }
}
