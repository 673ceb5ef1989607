import type { Listing } from '../records/records.ts'

/** What becomes of a listing beside being edited. */
export type ListingMove = 'Close' | 'Delete' | 'Open'

/** The one that its seller can make now: a draft is deleted, an auction runs to its end. */
export function listingMoveOf({ state, isClosed, publicData }: Listing): ListingMove | undefined {
  if (state === 'draft') return 'Delete'
  if (publicData.type === 'auction') return undefined
  return isClosed ? 'Open' : 'Close'
}
