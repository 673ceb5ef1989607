import { useDispatch } from 'react-redux'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { useAuctions } from '../../components/live/channel/useAuctions.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { useSelector } from '../../store/hooks.ts'
import { initAuction } from '../../store/live/purchase.ts'
import { Entry } from './Entry.tsx'

export const Bidding = ({ plant: { listingId } }: { plant: LiveListingEvent }) => {
  const { liveId } = useOpenShow()
  const { makeBid } = useAuctions()
  const dispatch = useDispatch()
  const txId = useSelector(({ liveScreen }) => liveScreen.purchases[liveId]?.txByAuction[listingId])
  const bid = (amount: string) => {
    if (!txId) dispatch(initAuction(liveId, listingId))
    return makeBid(Number(amount), listingId, txId)
  }
  return <Entry label="Your bid in dollars" action="Bid" onEnter={bid} />
}
