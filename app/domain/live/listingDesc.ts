import { clockText } from '../time/clockText.ts'
import type { LiveListingEvent } from './events.ts'

/** How many there are of a plant of a show, or how long its auction lasts; no line ends within a figure. */
export function getLiveListingDesc({
  isAuction,
  quantity = 0,
  auctionTimer = 0,
}: Pick<LiveListingEvent, 'isAuction' | 'quantity' | 'auctionTimer'>) {
  if (!isAuction) return `qty\u00a0${quantity}`
  return `• Auction • ${clockText(Math.round(auctionTimer))}\u00a0Timer`
}
