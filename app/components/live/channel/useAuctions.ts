import { useMemo } from 'react'
import { now } from '../../../device/clock'
import { getWinningBid } from '../../../domain/live/winningBid.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useBroadcast, useRoom } from './useRoom.ts'
import { useSpeaker } from './useSpeaker.ts'

/** The way to bid, for a form that need not be drawn again with every bid. */
export function useMakeBid() {
  const broadcast = useBroadcast()
  const me = useSpeaker()
  /** In dollars. False if it did not go out. */
  return (bidAmount: number, listingId: string, txId?: string) =>
    broadcast('auctions', { type: 'bid', bidAmount, listingId, txId, bidTimestamp: now(), ...me })
}

/** The bids for the plant on screen, and the way to make one. */
export function useAuctions() {
  const myId = useSelector(selectCurrentUserId)
  const leading = useRoom(getWinningBid)
  return {
    /** In the order in which they came in. */
    bids: useRoom(({ bids }) => bids),
    /** The one that leads, or has won; its amount is 0 where nobody has bid. */
    winBid: useMemo(() => ({ bidAmount: 0, ...leading }), [leading]),
    isCurrentWinner: !!leading && leading.userId === myId,
    makeBid: useMakeBid(),
  }
}
