import { StyleSheet, View } from 'react-native'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { ViewerCount } from './ViewerCount.tsx'

const { DARK_VEIL, ERROR, PRIMARY, SECONDARY, SECONDARY_EXTRA_LIGHT, WHITE } = materialTheme.COLORS

/** That the show is live, or only practised, and how many watch. */
export const LiveStatusBadges = () => {
  const { isInPracticeMode } = useOpenShow()
  return (
    <>
      <View>
        <View style={[styles.live, isInPracticeMode && styles.practice]}>
          <AppText bold size={12} color={isInPracticeMode ? PRIMARY : WHITE}>
            LIVE
          </AppText>
        </View>
        <View style={styles.below}>
          <AppText bold size={9} color={SECONDARY_EXTRA_LIGHT} style={styles.beta}>
            BETA
          </AppText>
        </View>
      </View>
      <ViewerCount />
    </>
  )
}

const styles = StyleSheet.create({
  live: { minHeight: 24, justifyContent: 'center', paddingHorizontal: 6, borderRadius: 5, backgroundColor: ERROR },
  practice: { backgroundColor: SECONDARY },
  // Takes no room, so that the badges stand in one row.
  below: { position: 'absolute', top: '100%', left: 0, right: 0, alignItems: 'center', paddingTop: 2 },
  beta: { paddingHorizontal: 4, borderRadius: 5, backgroundColor: DARK_VEIL },
})
