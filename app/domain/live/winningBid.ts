import type { LiveAuctionEvent } from './events.ts'
import type { Room } from './room.ts'

/** Who leads, and after the end who has won: then the services' word counts. */
export const getWinningBid = ({ currentId, bids, end }: Room): LiveAuctionEvent | undefined =>
  end && end.listingId === currentId ? end : bids.reduce<LiveAuctionEvent | undefined>(higher, undefined)

/** Of equal bids the first to come in leads. */
const higher = (best: LiveAuctionEvent | undefined, bid: LiveAuctionEvent) =>
  (bid.bidAmount ?? 0) > (best?.bidAmount ?? 0) ? bid : best
