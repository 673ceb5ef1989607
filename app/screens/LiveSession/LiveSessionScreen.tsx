import { useIsFocused } from '@react-navigation/native'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSpeaker } from '../../components/live/channel/useSpeaker.ts'
import { VideoText } from '../../components/live/VideoText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { isAndroid } from '../../device/platform'
import { t } from '../../i18n/t.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsOthersShow } from '../../store/live/showSelectors.ts'
import { HostRoom } from './HostRoom.tsx'
import { RoomFailure } from './RoomFailure.tsx'
import { RoomWaiting } from './RoomWaiting.tsx'
import { ViewerRoom } from './ViewerRoom.tsx'

type Params = RouteParams['LiveSession']

/** The room of a live show, for its host and for everybody else. */
export const LiveSessionScreen = ({ route }: { route: { params?: Params } }) => (
  <View style={styles.screen}>
    {useIsFocused() && <StatusBar hidden={isAndroid} barStyle="light-content" />}
    <RoomOf {...route.params} />
  </View>
)

const RoomOf = ({ liveId, isHost = false, shouldKeepPracticeMode }: NonNullable<Params>) => {
  const { userId, displayName } = useSpeaker()
  // Somebody else may have signed in on the host's device.
  const isOthers = useSelector(selectIsOthersShow(liveId))
  if (!liveId) {
    return (
      <RoomWaiting isInVain>
        <VideoText center>{t('screen:live:ShowGone')}</VideoText>
      </RoomWaiting>
    )
  }
  if (!userId || !displayName) {
    return (
      <RoomWaiting>
        <NoRecordYet loading={null} Failed={RoomFailure} />
      </RoomWaiting>
    )
  }
  return isHost && !isOthers ? (
    <HostRoom key={liveId} liveId={liveId} shouldKeepPracticeMode={shouldKeepPracticeMode} />
  ) : (
    <ViewerRoom key={liveId} liveId={liveId} />
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: materialTheme.COLORS.TRUE_BLACK } })
