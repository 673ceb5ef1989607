import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { FollowedUsersLiveRow } from './FollowedUsersLiveRow.tsx'
import { HeroLivesCarousel } from './HeroLivesCarousel.tsx'
import { LiveFoot } from './LiveFoot.tsx'
import { LiveHeader } from './LiveHeader.tsx'
import { LiveStrips } from './LiveStrips.tsx'
import { useRefresh } from './useRefresh.ts'

export const LiveHome = () => {
  const { top } = useSafeAreaInsets()
  return (
    <View style={styles.screen}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl {...useRefresh()} progressViewOffset={top} />}
        style={styles.fill}
        contentContainerStyle={[styles.content, { paddingTop: top + BASE / 2 }]}
      >
        <LiveHeader />
        <FollowedUsersLiveRow />
        <HeroLivesCarousel />
        <LiveStrips />
      </ScrollView>
      <LiveFoot />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: materialTheme.COLORS.WHITE },
  fill: { flex: 1 },
  // The last strip scrolls clear of the button that floats over it.
  content: { flexGrow: 1, paddingBottom: 6 * BASE },
})
