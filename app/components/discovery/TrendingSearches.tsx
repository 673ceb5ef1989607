/*
 * Lays the search presets out as a row of chips that scrolls sideways. A press opens the results
 * page with the filters of the preset, to which namedSearch adds the translated label. Verified
 * presets carry the badge, the others a leaf. The section has no state: what it shows depends on
 * isInMyFeed and the list of presets.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { ringRoom } from '../ui/lists/ringRoom.ts'
import { LeafMark } from '../ui/pictures/LeafMark.tsx'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { SectionTitle } from '../ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { VerifiedBadge } from '../users/VerifiedBadge.tsx'
import { searchPresets } from './searchPresets.ts'

const { COLORS } = materialTheme

const iconSize = 15
/**
 * One number for three things: the least height of a chip, its radius, which at half of it (18)
 * rounds the ends, and the reach of its press. Text that is set larger may still make a chip
 * taller.
 */
const height = 36

/** Searches that are ready to be opened; in the feed without their title. */
export const TrendingSearches = ({ isInMyFeed = false }: { isInMyFeed?: boolean }) => (
  <View style={styles.section}>
    {!isInMyFeed && <SectionTitle style={styles.title}>{t('screen:home:TrendingSearchesSectionTitle')}</SectionTitle>}
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={ringRoom.row}
      contentContainerStyle={[styles.row, ringRoom.content, isInMyFeed && styles.inMyFeed]}
    >
      {searchPresets.map(({ label, isVerifiedSearch, searchFilters }) => (
        <Tap
          key={label}
          role="link"
          aria-label={t(label)}
          reach={reachOf(height)}
          style={styles.chip}
          onPress={() => navigate('SearchListingsResults', { searchFilters: namedSearch(t(label), searchFilters) })}
        >
          <AppText>{t(label)}</AppText>
          {isVerifiedSearch ? <VerifiedBadge size={iconSize} style={styles.badge} /> : <LeafMark size={iconSize} />}
        </Tap>
      ))}
    </ScrollView>
  </View>
)

/**
 * The style inMyFeed comes last and sets the right side alone. paddingRight is more specific than
 * paddingHorizontal, so in the feed the row ends with 150 of free room, and the last chip can be
 * scrolled well away from the edge.
 */
const styles = StyleSheet.create({
  section: { gap: BASE / 2 },
  title: { paddingHorizontal: BASE },
  row: { gap: BASE / 2, paddingHorizontal: BASE },
  inMyFeed: { paddingRight: 150 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height,
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.TRUE_BLACK,
    borderRadius: height / 2,
    backgroundColor: COLORS.WHITE,
  },
  badge: { marginHorizontal: 0, marginBottom: 0 },
})
