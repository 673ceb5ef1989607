import type { Listing } from '../records/records.ts'
import type { ListingMove } from '../selling/listingMove.ts'
import type { Readiness } from './hostReadiness.ts'
import { isCurrentlyLive } from './isLive.ts'

/**
 * A show is open as long as its host can sell there, and closed while they can't. One that is on air is never closed,
 * and one that is over stays as it is.
 */
export function showMove(
  show: Pick<Listing, 'state' | 'publicData'>,
  host: Readiness,
  now: number,
): Exclude<ListingMove, 'Delete'> | undefined {
  if (host === 'unknown' || show.publicData.isFinished) return undefined
  if (host === 'ready') return show.state === 'closed' ? 'Open' : undefined
  return show.state === 'published' && !isCurrentlyLive(show, now) ? 'Close' : undefined
}
