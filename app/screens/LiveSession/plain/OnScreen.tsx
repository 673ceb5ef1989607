import { BidInfo } from '../../../components/live/auction/BidInfo.tsx'
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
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
      {isHost && <BidInfo isLight />}
      {currentListing && manages && (
        <Row>
          <Control title="Unpin" onPress={() => void unpinListing(currentListing)} />
          {currentListing.isAuction && (
            <Control title="Start auction" onPress={() => void startAuction(currentListing)} />
          )}
        </Row>
      )}
    </Section>
  )
}
