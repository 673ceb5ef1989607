/*
 * Follows currentListing from the listings provider: its line is drawn while there is one, and a
 * muted 'Nothing' stands there otherwise.
 */
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { PlantLine } from './PlantLine.tsx'
import { Section } from './Section.tsx'

/** The plant that everybody sees. */
export const OnScreen = () => {
  const { currentListing } = useListings()
  return (
    <Section title="On screen">
      {currentListing ? <PlantLine plant={currentListing} /> : <AppText muted>Nothing</AppText>}
    </Section>
  )
}
