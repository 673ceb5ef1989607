import { use, useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useMakeBid } from '../../../components/live/channel/useAuctions.ts'
import { SupabaseContext, useRoom } from '../../../components/live/channel/useRoom.ts'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { now } from '../../../device/clock'
import { type BidFailure, getFate, type Offer, whyNoBid } from '../../../domain/live/bidding.ts'
import { useSelector, useStore } from '../../../store/hooks.ts'
import { initAuction } from '../../../store/live/purchase.ts'
import { selectCurrentAuctionTxId } from '../../../store/live/purchaseSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'

/** A bid that is not back after so many milliseconds is reported as lost. If it comes after all, it counts. */
const patience = 2500
/** So long one can read what became of it. */
const readingTime = 10_000

interface MyBid {
  readonly offer: Offer
  readonly failure?: BidFailure
}

/** Sends bids, and follows the latest until it has led or its bidder knows why it did not. */
export function useSentBid(onLed: (offer: Offer) => void) {
  const { liveId, room } = use(SupabaseContext)
  const { getState } = useStore()
  const dispatch = useDispatch()
  const makeBid = useMakeBid()
  const { withSettingsCheck } = useUserPaymentSettings()
  const myId = useSelector(selectCurrentUserId)

  const [latest, setLatest] = useState<MyBid>()
  const { offer, failure } = latest ?? {}
  const fail = (which: Offer, why: BidFailure) =>
    setLatest(known => (known?.offer === which ? { offer: which, failure: why } : known))

  const isOnItsWay = !failure || failure === 'lost'
  const fate = useRoom(state => offer && isOnItsWay && getFate(state, myId, offer))
  if (offer && fate === 'low') fail(offer, fate)
  if (offer && fate === 'led') {
    setLatest(undefined)
    onLed(offer)
  }

  const giveUp = useEffectEvent((which: Offer) => {
    if (!failure) fail(which, whyNoBid(room.state(), which, now()) === 'late' ? 'late' : 'lost')
  })
  useEffect(() => {
    if (!offer) return
    const timer = setTimeout(() => giveUp(offer), patience)
    return () => clearTimeout(timer)
  }, [offer])
  useEffect(() => {
    if (!failure) return
    const timer = setTimeout(() => setLatest(known => (known?.offer === offer ? undefined : known)), readingTime)
    return () => clearTimeout(timer)
  }, [failure, offer])

  const bid = (next: Offer) =>
    withSettingsCheck(() => {
      const { listingId, bidAmount } = next
      const why = whyNoBid(room.state(), next, now())
      setLatest({ offer: next, failure: why })
      if (why) return
      const txId = selectCurrentAuctionTxId(liveId, listingId)(getState())
      void makeBid(bidAmount, listingId, txId).then(isOut => isOut || fail(next, 'lost'))
      // Also where there is an order: it may have been made for an earlier auction, and another way.
      dispatch(initAuction(liveId, listingId))
    })
  return { bid, failure, isSending: offer !== undefined && !failure }
}
