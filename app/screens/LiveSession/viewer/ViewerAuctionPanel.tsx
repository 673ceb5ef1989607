import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AuctionListingTitle } from '../../../components/live/auction/AuctionListingTitle.tsx'
import { AuctionPriceTag } from '../../../components/live/auction/AuctionPriceTag.tsx'
import { BidInfo } from '../../../components/live/auction/BidInfo.tsx'
import { useOpenShow, useRoom } from '../../../components/live/channel/useRoom.ts'
import { useBusy } from '../../../components/ui/sheets/SheetStage.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { getNextBid } from '../../../domain/live/bidding.ts'
import { t } from '../../../i18n/t.ts'
import { retrieveLiveAuctionInfo } from '../../../store/live/purchase.ts'
import { BidControls, type Stake } from './BidControls.tsx'
import { BidProblem } from './BidProblem.tsx'
import { useBidding } from './BidProvider.tsx'

/** The auction of the plant on screen: who leads, with how much, and the ways to bid more. */
export const ViewerAuctionPanel = () => (
  <View role="region" aria-label={t('screen:live:Auction')} style={styles.panel}>
    <Auction />
  </View>
)

const Auction = () => {
  const { liveId } = useOpenShow()
  const dispatch = useDispatch()
  useEffect(() => void dispatch(retrieveLiveAuctionInfo(liveId)), [dispatch, liveId])

  const { failure, customBidModal } = useBidding()
  const current = useRoom(({ plants, currentId = '' }) => plants[currentId])
  const next = useRoom(getNextBid)
  // Whatever happens meanwhile, a finger bids what it saw when it came down.
  const [held, hold] = useState<Stake>()
  useBusy(held !== undefined)
  const plant = held?.plant ?? current
  if (!plant?.isAuction && !failure) return null
  return (
    <>
      {!customBidModal && <BidProblem why={failure} />}
      {plant?.isAuction && (
        <>
          <View style={styles.leader}>
            <BidInfo />
          </View>
          <View style={styles.row}>
            <AuctionListingTitle plant={plant} />
            <AuctionPriceTag plant={plant} />
          </View>
          <BidControls plant={plant} amount={held?.amount ?? next} isHeld={held !== undefined} hold={hold} />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  panel: { gap: BASE / 2 },
  // The first bid moves nothing above: somebody may be about to press it.
  leader: { minHeight: 28 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE / 2 },
})
