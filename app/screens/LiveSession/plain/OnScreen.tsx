import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { useAuctions } from '../../../components/live/channel/useAuctions.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Bidding } from './Bidding.tsx'
import { PlantLine } from './PlantLine.tsx'
import { Control, Row, Section } from './Section.tsx'
import { useManages } from './useManages.ts'

/** The plant that everybody sees, and its auction. */
export const OnScreen = () => {
  const { currentListing, unpinListing, startAuction } = useListings()
  const manages = useManages()
  const { isHost } = useOpenShow()
  return (
    <Section title="On screen">
      {currentListing ? <PlantLine plant={currentListing} /> : <AppText muted>Nothing</AppText>}
      <LeadingBid />
      {currentListing && manages && (
        <Row>
          <Control title="Unpin" onPress={() => void unpinListing(currentListing)} />
          {currentListing.isAuction && (
            <Control title="Start auction" onPress={() => void startAuction(currentListing)} />
          )}
        </Row>
      )}
      {currentListing?.isAuction && !isHost && (
        // What was typed for one plant is no bid for the next.
        <Bidding key={currentListing.listingId} plant={currentListing} />
      )}
    </Section>
  )
}

/** Apart, since bids come quickly. */
const LeadingBid = () => {
  const { auctionIsOver } = useListings()
  const { winBid, isCurrentWinner } = useAuctions()
  if (!winBid.bidAmount) return null
  const leader = isCurrentWinner ? 'You' : winBid.displayName
  return <AppText>{`${leader} ${auctionIsOver ? 'won with' : 'bid'} $${winBid.bidAmount}`}</AppText>
}
