/*
 * Controls who is on video and with which devices. Invitation and guest come from useLive, while
 * camera and microphone are switched on the engine behind a ref. An invited viewer may join or
 * decline, a participant may leave, the host may remove the guest, and whoever is on stage gets
 * the device controls.
 */
import { useState } from 'react'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import type { EngineHandle } from '../../../components/live/video/engineHandle.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { useEngine } from '../video/EngineProvider.tsx'
import { Control, Row, Section } from './Section.tsx'

/** The host, and the viewer who is on video with them. */
export const Video = () => {
  const { isHost } = useOpenShow()
  const { guestData, isInvited, isParticipatingLiveStream, ...live } = useLive()
  const engine = useEngine()
  // The camera is set before joining, so that the choice is already made when the viewer goes on
  // stage. The engine asks whether to mute, hence the negation: without a camera it gets true.
  const goOnStage = (hasCamera: boolean) => {
    engine.current?.muteVideo(!hasCamera)
    void live.joinLiveStream()
  }
  // A host counts as on stage without having joined, and so gets the device controls from the
  // start.
  const isOnStage = isHost || isParticipatingLiveStream
  return (
    <Section title="Video">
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

/**
 * Takes the ref and not the handle, so each press reads the engine of that moment; while there is
 * none, the engine call is skipped.
 */
const Devices = ({ engine }: { engine: React.RefObject<EngineHandle | null> }) => {
  const [isSeen, setIsSeen] = useState(true)
  const [isHeard, setIsHeard] = useState(true)
  // The state says what is seen and the engine what is muted, so one is the negation of the other:
  // 'Camera off' calls this with false and mutes with true.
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
