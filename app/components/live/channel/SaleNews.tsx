import { useDispatch } from 'react-redux'
import { now } from '../../../device/clock'
import type { LiveAuctionEvent, LiveListingEvent } from '../../../domain/live/events.ts'
import { receive, type Room } from '../../../domain/live/room.ts'
import { getWinningBid } from '../../../domain/live/winningBid.ts'
import { useSelector } from '../../../store/hooks.ts'
import { auctionWon } from '../../../store/live/purchase.ts'
import { retrieveLiveData } from '../../../store/live/room.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useLive } from './LiveProvider.tsx'
import { useLiveEvents, useOpenShow } from './useRoom.ts'
import { useWins } from './useWins.ts'

/** What a room hears of its plants and bids, and the sheets for host and winner. */
export function SaleNews() {
  const { liveId, isHost } = useOpenShow()
  const { playSound, openSuccessModal } = useLive()
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)

  const tellOfPlant = (said: LiveListingEvent, { currentId }: Room) => {
    const { type, listingId, title: listingTitle = '', price: amount, buyerDisplayName } = said
    if (type === 'pin') playSound('pop')
    if (type === 'start-auction') playSound('elevator')
    if (type === 'end-auction') playSound('bell')
    // By the end of an auction the next plant may be on screen.
    const isShown = (type === 'update' && listingId === currentId) || type === 'end-auction'
    if (isHost && isShown && buyerDisplayName) openSuccessModal({ ...said, listingTitle, amount })
  }
  const tellOfBid = (payload: LiveAuctionEvent, before: Room) => {
    const { type, userId, listingId } = payload
    if (type === 'end' && userId === myId) {
      dispatch(auctionWon(liveId, listingId))
      // The services tell what somebody has won for good.
      dispatch(retrieveLiveData(liveId))
    }
    const after = receive(before, { event: 'auctions', payload }, now())
    if (type === 'bid' && getWinningBid(after) !== getWinningBid(before)) playSound('ping')
  }
  useWins()
  useLiveEvents(({ event, payload }, before) => {
    if (event === 'listings') tellOfPlant(payload, before)
    if (event === 'auctions') tellOfBid(payload, before)
  })

  return null
}
