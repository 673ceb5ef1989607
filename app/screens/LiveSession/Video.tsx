import { use, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { SupabaseContext } from '../../components/live/channel/useRoom.ts'
import type { EngineHandle } from '../../components/live/video/engineHandle.ts'
import { LiveVideoKitView } from '../../components/live/video/LiveVideoKitView.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { liveVideoSettings } from '../../domain/live/liveVideoSettings.ts'
import { Control, Row, Section } from './Section.tsx'

const { hostRole, viewerRole, fullScreenMode, gridLayout } = liveVideoSettings
const look = { mode: fullScreenMode, layout: gridLayout, profile: '720p_6' } as const

/** The host, and the viewer who is on video with them. */
export const Video = () => {
  const { isHost, room } = use(SupabaseContext)
  const { guestData, isInvited, isParticipatingLiveStream, ...live } = useLive()
  const engine = useRef<EngineHandle>(null)
  const goOnStage = (hasCamera: boolean) => {
    engine.current?.muteVideo(!hasCamera)
    void live.joinLiveStream()
  }
  return (
    <Section title="Video">
      <View style={styles.video}>
        <LiveVideoKitView
          connectionData={{ channel: room.name }}
          settings={{ ...look, role: isHost || isParticipatingLiveStream ? hostRole : viewerRole }}
          agoraEngineRef={engine}
        />
      </View>
      <AppText muted={!guestData}>{`Guest: ${guestData?.username ?? 'nobody'}`}</AppText>
      <Row>
        {isInvited && !isParticipatingLiveStream && (
          <>
            <Control title="Go on stage" onPress={() => goOnStage(true)} />
            <Control title="Go on stage without a camera" onPress={() => goOnStage(false)} />
            <Control title="Decline" onPress={() => void live.closeCallInvitation()} />
          </>
        )}
        {isParticipatingLiveStream && (
          <Control title="Leave the stage" onPress={() => void live.closeCallInvitation()} />
        )}
        {isHost && guestData && (
          <Control title="Take off stage" onPress={() => void live.kickGuestOnLiveStream(guestData.userId)} />
        )}
      </Row>
    </Section>
  )
}

const styles = StyleSheet.create({ video: { height: 240 } })
