import type { LiveAuctionEvent } from './events.ts'
import type { Room } from './room.ts'

/** Who leads, and after the end who has won: then the services' word counts. */
export function getWinningBid({ currentId = '', plants, bids, end }: Room): LiveAuctionEvent | undefined {
  if (end && end.listingId === currentId) return end
  // What came in after that was too late, whatever it says of when it was sent.
  const { type, buyerDisplayName } = plants[currentId] ?? {}
  if (type === 'end-auction' && !buyerDisplayName) return undefined
  return bids.reduce<LiveAuctionEvent | undefined>(higher, undefined)
}

/** Of equal bids the first to come in leads. */
const higher = (best: LiveAuctionEvent | undefined, bid: LiveAuctionEvent) =>
  (bid.bidAmount ?? 0) > (best?.bidAmount ?? 0) ? bid : best
