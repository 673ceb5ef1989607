import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { usePresence } from '../../../components/live/channel/usePresence.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Section } from './Section.tsx'

/** The show as a whole. */
export const Show = () => {
  const { soldListing } = useLive()
  const { hasHost } = usePresence()
  return (
    <Section title="Show">
      <AppText>{hasHost ? 'On air' : 'The host is away'}</AppText>
      {soldListing && (
        <AppText bold>{`${soldListing.buyerDisplayName ?? 'You'} got ${soldListing.listingTitle}`}</AppText>
      )}
    </Section>
  )
}
