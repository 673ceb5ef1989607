/*
 * Announces the latest sale from useLive in bold, with 'You' as the buyer when no buyer's name is
 * given, and shows just its title before that.
 */
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Section } from './Section.tsx'

/** The show as a whole. */
export const Show = () => {
  const { soldListing } = useLive()
  return (
    <Section title="Show">
      {soldListing && (
        <AppText bold>{`${soldListing.buyerDisplayName ?? 'You'} got ${soldListing.listingTitle}`}</AppText>
      )}
    </Section>
  )
}
