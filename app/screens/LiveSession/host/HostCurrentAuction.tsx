import { StyleSheet, View } from 'react-native'
import { AuctionListingTitle } from '../../../components/live/auction/AuctionListingTitle.tsx'
import { AuctionPriceTag } from '../../../components/live/auction/AuctionPriceTag.tsx'
import { BidInfo } from '../../../components/live/auction/BidInfo.tsx'
import { StartAuctionButton } from '../../../components/live/auction/StartAuctionButton.tsx'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { VideoPill } from '../../../components/live/VideoPill.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'

/** The plant on screen where it is sold to the highest bidder, and the start of that. */
export const HostCurrentAuction = () => {
  const { currentListing } = useListings()
  // What was about to be pressed for one plant is not pressed for the next.
  return currentListing?.isAuction ? <Auction key={currentListing.listingId} plant={currentListing} /> : null
}

const Auction = ({ plant }: { plant: LiveListingEvent }) => {
  const state = usePlantState(plant)
  return (
    <View style={styles.auction}>
      <BidInfo />
      <View style={styles.row}>
        <AuctionListingTitle plant={plant} />
        <AuctionPriceTag plant={plant} />
      </View>
      <View style={styles.control}>
        {(state === 'ending' || state === 'soldOut') && <VideoPill>{t('screen:live:AuctionEnd')}</VideoPill>}
        <StartAuctionButton plant={plant} height={44} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  auction: { gap: BASE / 2 },
  // What stands above stays where it is as the auction begins and ends.
  control: { minHeight: 44 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: BASE / 2 },
})
