import { useIsFocused } from '@react-navigation/native'
import { StatusBar, StyleSheet, View } from 'react-native'
import { materialTheme } from '../../components/ui/theme.ts'
import { isAndroid } from '../../device/platform'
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
  const isFocused = useIsFocused()
  if (!liveId) return null
  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar hidden={isAndroid} barStyle="light-content" />}
      {isHost && !isOthers ? (
        <HostRoom key={liveId} liveId={liveId} shouldKeepPracticeMode={shouldKeepPracticeMode} />
      ) : (
        <ViewerRoom key={liveId} liveId={liveId} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: materialTheme.COLORS.TRUE_BLACK } })
