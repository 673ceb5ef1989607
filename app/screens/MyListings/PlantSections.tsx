import { StyleSheet, View } from 'react-native'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { MorePlants } from './MorePlants.tsx'
import { PlantStrip } from './PlantStrip.tsx'
import { StripHeading } from './StripHeading.tsx'

interface Props extends Required<Pick<React.ComponentProps<typeof StripHeading>, 'isSpread' | 'spread'>> {
  drafts: readonly string[]
  published: readonly string[]
  /** The way to further plants stands where the last of them are. */
  more: React.ComponentProps<typeof MorePlants>
}

/** Drafts, and what was published; once this is spread out, the rows that follow show it. */
export const PlantSections = ({ drafts, published, more, isSpread, spread }: Props) => (
  <>
    <View style={styles.title}>
      <HighlightedTitle>{t('screen:myListings:MyListingLabel')}</HighlightedTitle>
    </View>
    {drafts.length > 0 && (
      <>
        <StripHeading title={t('screen:myListings:MyListingNotPublishedYetLabel')} />
        <PlantStrip areDrafts ids={drafts} {...(published.length === 0 && more)} />
      </>
    )}
    {published.length > 0 && (
      <>
        <StripHeading
          title={t('screen:myListings:MyListingsPublished')}
          isSpread={isSpread}
          spread={published.length > 2 ? spread : undefined}
        />
        {!isSpread && <PlantStrip ids={published} {...more} />}
      </>
    )}
  </>
)

const styles = StyleSheet.create({ title: { paddingHorizontal: BASE, paddingTop: BASE / 2 } })
