/*
 * Takes a bid in dollars and sends it once the payment settings let it through. The auction's data
 * is fetched when the component mounts or the show changes, and the transaction id from the store
 * goes along with the bid. The answer of the bid returns to Entry, which empties its field on
 * true.
 */
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useMakeBid } from '../../../components/live/channel/useAuctions.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { initAuction, retrieveLiveAuctionInfo } from '../../../store/live/purchase.ts'
import { selectCurrentAuctionTxId } from '../../../store/live/purchaseSelectors.ts'
import { Entry } from './Entry.tsx'

export const Bidding = ({ plant: { listingId } }: { plant: LiveListingEvent }) => {
  const { liveId } = useOpenShow()
  const makeBid = useMakeBid()
  const { withSettingsCheck } = useUserPaymentSettings()
  const dispatch = useDispatch()
  const txId = useSelector(selectCurrentAuctionTxId(liveId, listingId))
  useEffect(() => void dispatch(retrieveLiveAuctionInfo(liveId)), [dispatch, liveId])

  const bid = async (amount: string) => {
    // Set from within the callback: if that has not run by the time withSettingsCheck returns, bid
    // answers false and Entry keeps the typed amount.
    let isSent: Promise<boolean> | undefined
    withSettingsCheck(() => {
      // The bid carries the txId of this render, so the dispatch that follows cannot change what
      // was sent.
      isSent = makeBid(Number(amount), listingId, txId)
      // Also where there is one: it may have been made for an earlier auction, and another way.
      dispatch(initAuction(liveId, listingId))
    })
    return isSent ?? false
  }
  return <Entry label="Your bid in dollars" action="Bid" onEnter={bid} />
}
