import { getMoney, getMoneyToCents } from '../money.ts'
import { getPlantState } from './plantState.ts'
import type { Room } from './room.ts'
import { getWinningBid } from './winningBid.ts'

/** What somebody bids for a plant. */
export interface Offer {
  readonly listingId: string
  /** Dollars. */
  readonly bidAmount: number
}

const priceOf = ({ plants, currentId = '' }: Room) => getMoney(plants[currentId]?.price ?? 100)
const leadingAmount = (room: Room) => getWinningBid(room)?.bidAmount ?? 0

/** Dollars that a bid for the plant on screen has to exceed. */
export const getAmountToBeat = (room: Room) => leadingAmount(room) || priceOf(room)

/** The bid for which one need not think of an amount, in dollars. */
export const getNextBid = (room: Room) => {
  const leading = leadingAmount(room)
  return getMoney(getMoneyToCents(leading ? leading + 10 : priceOf(room) + 1))
}

/** Why a bid came to nothing: others bid more, the auction is over, or nobody has heard of it. */
export type BidFailure = 'low' | 'late' | 'lost'

const isOpen = (room: Room, { listingId }: Offer, now: number) => {
  const { [listingId]: plant } = room.plants
  const isOnScreen = room.currentId === listingId && room.end?.listingId !== listingId
  return isOnScreen && !!plant && getPlantState(plant, now) === 'running'
}

/** Before it is sent: why a bid would not lead. */
export function whyNoBid(room: Room, offer: Offer, now: number): BidFailure | undefined {
  if (!isOpen(room, offer, now)) return 'late'
  return offer.bidAmount > getAmountToBeat(room) ? undefined : 'low'
}

/** What the room tells of a bid that was sent: nothing before it has come back. */
export function getFate({ bids }: Room, myId: string, { listingId, bidAmount }: Offer): 'led' | 'low' | undefined {
  const first = bids.find(bid => bid.listingId === listingId && (bid.bidAmount ?? 0) >= bidAmount)
  if (first?.userId === myId) return 'led'
  return bids.some(bid => bid.userId === myId && bid.bidAmount === bidAmount) ? 'low' : undefined
}
