import type { LiveAuctionEvent } from './events.ts'
import type { Room } from './room.ts'

/** Said twice, it counts once. */
export const isSameBid = (one: LiveAuctionEvent, other: LiveAuctionEvent) =>
  one.bidTimestamp === other.bidTimestamp && one.userId === other.userId && one.bidAmount === other.bidAmount

/** The room after something was said about bids. Auctions begin with a record of their plant, not with a word here. */
export function hearAuction(room: Room, said: LiveAuctionEvent, at: number): Room {
  const { type, listingId, userId, bidAmount = 0, bidTimestamp = at } = said
  if (type === 'end') return { ...room, end: said }
  const isOnScreen = listingId === room.currentId && listingId !== room.end?.listingId
  if (type !== 'bid' || !isOnScreen || !userId || bidAmount <= 0) return room
  const { type: news, finishedAt = -Infinity } = room.plants[listingId] ?? {}
  // Clocks differ a little: before the end is told, a bid is late only by both its sender's and ours.
  const isLate = news === 'end-auction' || (bidTimestamp > finishedAt && at > finishedAt)
  return isLate || room.bids.some(known => isSameBid(known, said)) ? room : { ...room, bids: [...room.bids, said] }
}
