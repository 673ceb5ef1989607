import { StyleSheet, View } from 'react-native'
import { everybody } from '../../../domain/live/callState.ts'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { materialTheme } from '../../ui/theme.ts'
import { GridVideoView } from './GridVideoView.tsx'
import type { LiveVideoKitProps } from './LiveVideoKitProps.ts'
import { LocalControlBar } from './LocalControlBar.tsx'
import { MuteRequestPopUp } from './MuteRequestPopUp.tsx'
import { PinnedVideoView } from './PinnedVideoView.tsx'
import { RtmMessagingProvider } from './RtmMessagingProvider.tsx'
import { useVideoCall } from './useVideoCall.ts'

/**
 * The video call of a show, for as long as this is shown. Whoever only watches is asked for neither camera nor
 * microphone.
 */
export const LiveVideoKitView = (props: LiveVideoKitProps) => (
  <View style={[styles.frame, props.styleProps?.UIKitContainer]}>
    {/* Another channel is another call. */}
    <VideoCallView key={props.connectionData.channel} {...props} />
  </View>
)

const { hostRole, gridLayout } = liveVideoSettings

const VideoCallView = (props: LiveVideoKitProps) => {
  const { viewId, call, localUid } = useVideoCall(props)
  if (!call || localUid === undefined) return <View style={styles.loader}>{props.loader}</View>
  const { mode, layout } = props.settings
  const isOnStage = call.role === hostRole
  const users = everybody(call.uidState).filter(({ uid }) => uid !== 'local' || isOnStage)
  return (
    <RtmMessagingProvider channel={call.channel} localUid={localUid} isOnStage={isOnStage}>
      {layout === gridLayout ? (
        <GridVideoView users={users} mode={mode} />
      ) : (
        <PinnedVideoView viewId={viewId} users={users} mode={mode} />
      )}
      <LocalControlBar
        viewId={viewId}
        call={call}
        callbacks={props.rtcCallbacks}
        style={props.styleProps?.localBtnContainer}
      />
      <MuteRequestPopUp viewId={viewId} />
    </RtmMessagingProvider>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: materialTheme.COLORS.TRUE_BLACK },
  loader: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
