/*
 * Draws one row for each listing of the provider, in the order given there and keyed by listingId;
 * without listings the title stands alone.
 */
import { useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { PlantLine } from './PlantLine.tsx'
import { Row, Section } from './Section.tsx'

/** All that the show sells. */
export const Plants = () => {
  const { listings } = useListings()
  return (
    <Section title="Plants">
      {listings.map(plant => (
        <Row key={plant.listingId}>
          <PlantLine plant={plant} />
        </Row>
      ))}
    </Section>
  )
}
