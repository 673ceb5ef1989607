import type { LiveListingEvent } from './events.ts'

const twoDigits = (count: number) => String(count).padStart(2, '0')

/** How many there are of a plant of a show, or how long its auction lasts. */
export function getLiveListingDesc({
  isAuction,
  quantity = 0,
  auctionTimer = 0,
}: Pick<LiveListingEvent, 'isAuction' | 'quantity' | 'auctionTimer'>) {
  if (!isAuction) return `qty ${quantity}`
  const seconds = Math.round(auctionTimer)
  return `• Auction • ${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)} Timer`
}
