import { useMemo } from 'react'
import { showAlert } from '../../../device/alert'
import { now } from '../../../device/clock'
import { getWinningBid } from '../../../domain/live/winningBid.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useBroadcast, useRoom } from './useRoom.ts'
import { useSpeaker } from './useSpeaker.ts'

/** The way to bid, for a form that need not be drawn again with every bid. */
export function useMakeBid() {
  const broadcast = useBroadcast()
  const me = useSpeaker()
  /** Dollars. A bid that did not reach the others is reported, as it can still be made again. */
  return async (bidAmount: number, listingId: string, txId?: string) => {
    if (!listingId) return false
    const bid = { type: 'bid', bidAmount, listingId, txId, bidTimestamp: now(), ...me } as const
    const isHeard = await broadcast('auctions', bid)
    if (!isHeard) showAlert({ title: t('screen:live:BidLost'), buttons: [{ text: t('screen:form:Ok') }] })
    return isHeard
  }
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
