import { StyleSheet, View } from 'react-native'
import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { VideoText } from '../../components/live/VideoText.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { FollowUserButton } from '../../components/users/FollowUserButton.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { selectRatingAverage } from '../../store/users/userSelectors.ts'

const { DEEP_VEIL, SECONDARY_EXTRA_LIGHT, WHITE } = materialTheme.COLORS

/** What buyers think of a host, whom viewers can follow; while the show is practised, that it is. */
export const HostStanding = ({ hostId }: { hostId: string }) => {
  const { isInPracticeMode, openPracticeModeModal } = useLive()
  // A host can watch their own show from another device.
  const isOthers = useSelector(selectIsSomebodyElse(hostId))
  const average = useSelector(selectRatingAverage(hostId))
  if (isInPracticeMode) {
    return (
      <Tap reach={reachOf(24)} style={styles.practice} onPress={openPracticeModeModal}>
        <AppText bold size={10} numberOfLines={1} color={SECONDARY_EXTRA_LIGHT}>
          PRACTICE MODE
        </AppText>
      </Tap>
    )
  }
  return (
    <View style={styles.row}>
      <Icon family="Ionicons" name="star" size={16} color={WHITE} />
      <VideoText bold={!average} size={average ? 13 : 10}>
        {average ?? 'NEW'}
      </VideoText>
      {isOthers && <FollowUserButton isExtraLight userId={hostId} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // Beside a guest, or many viewers, a small phone has no room for all in one line.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: BASE / 4, rowGap: 2 },
  practice: {
    alignSelf: 'flex-start',
    minWidth: 100,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: DEEP_VEIL,
  },
})
