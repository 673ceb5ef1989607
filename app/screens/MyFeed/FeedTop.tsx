import { StyleSheet, View } from 'react-native'
import { SearchBar } from '../../components/discovery/SearchBar.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { FeedShortcuts } from './FeedShortcuts.tsx'
import { FollowedUsersPreview } from './FollowedUsersPreview.tsx'
import { HeroFeedCard } from './HeroFeedCard.tsx'
import { MembershipStrip } from './MembershipStrip.tsx'
import { TrendingLivesRow } from './TrendingLivesRow.tsx'

interface Props {
  openPage: (url: string) => void
  /** It has become longer or shorter, as when the first live show begins or the last one ends. */
  onResize: () => void
}

/** What scrolls away above the plants. */
export const FeedTop = ({ openPage, onResize }: Props) => (
  <View style={styles.top} onLayout={onResize}>
    <MembershipStrip />
    <SearchBar height={40} />
    <FollowedUsersPreview />
    <HeroFeedCard openPage={openPage} />
    <FeedShortcuts />
    <TrendingLivesRow />
  </View>
)

const styles = StyleSheet.create({ top: { gap: 0.75 * BASE, paddingBottom: 0.75 * BASE } })
