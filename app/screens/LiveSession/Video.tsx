import { use, useRef, useState } from 'react'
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
  const isOnStage = isHost || isParticipatingLiveStream
  return (
    <Section title="Video">
      <View style={styles.video}>
        <LiveVideoKitView
          connectionData={{ channel: room.name }}
          settings={{ ...look, role: isOnStage ? hostRole : viewerRole }}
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
        {isOnStage && <Devices engine={engine} />}
      </Row>
    </Section>
  )
}

const Devices = ({ engine }: { engine: React.RefObject<EngineHandle | null> }) => {
  const [isSeen, setIsSeen] = useState(true)
  const [isHeard, setIsHeard] = useState(true)
  const showSelf = (isShown: boolean) => {
    engine.current?.muteVideo(!isShown)
    setIsSeen(isShown)
  }
  const speak = (isOn: boolean) => {
    engine.current?.muteLocalAudioStream(!isOn)
    setIsHeard(isOn)
  }
  return (
    <>
      <Control title={isSeen ? 'Camera off' : 'Camera on'} onPress={() => showSelf(!isSeen)} />
      <Control title={isHeard ? 'Microphone off' : 'Microphone on'} onPress={() => speak(!isHeard)} />
      <Control title="Other camera" onPress={() => engine.current?.switchCamera()} />
    </>
  )
}

const styles = StyleSheet.create({ video: { height: 240 } })
