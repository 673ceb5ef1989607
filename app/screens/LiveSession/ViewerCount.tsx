import { StyleSheet } from 'react-native'
import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { useAudience } from '../../components/live/channel/usePresence.ts'
import { VideoText } from '../../components/live/VideoText.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { DARK_VEIL, PALE } = materialTheme.COLORS

/** How many devices are in the room; opens the list of who they are. */
export const ViewerCount = () => {
  const { openUsersModal } = useLive()
  const { numberOfViewers } = useAudience()
  return (
    <Tap
      aria-label={t('screen:live:Watching', { count: numberOfViewers })}
      reach={reachOf(24)}
      style={styles.chip}
      onPress={openUsersModal}
    >
      <Icon family="Ionicons" name="people" size={16} color={PALE} />
      <VideoText bold size={12} color={PALE}>
        {numberOfViewers}
      </VideoText>
    </Tap>
  )
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 24,
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: DARK_VEIL,
  },
})
