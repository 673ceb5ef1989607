import { StyleSheet, View } from 'react-native'
import { materialTheme } from '../../components/ui/theme.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsOthersShow } from '../../store/live/showSelectors.ts'
import { HostRoom } from './HostRoom.tsx'
import { ViewerRoom } from './ViewerRoom.tsx'

/** The room of a live show, for its host and for everybody else. */
export const LiveSessionScreen = ({ route }: { route: { params?: RouteParams['LiveSession'] } }) => {
  const { liveId, isHost = false, shouldKeepPracticeMode } = route.params ?? {}
  // Somebody else may have signed in on the host's device.
  const isOthers = useSelector(selectIsOthersShow(liveId))
  if (!liveId) return null
  return (
    <View style={styles.screen}>
      {isHost && !isOthers ? (
        <HostRoom key={liveId} liveId={liveId} shouldKeepPracticeMode={shouldKeepPracticeMode} />
      ) : (
        <ViewerRoom key={liveId} liveId={liveId} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: materialTheme.COLORS.TRUE_BLACK } })
