import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { LiveSessionCover } from '../../../components/live/cards/LiveSessionCover.tsx'
import type { EngineHandle } from '../../../components/live/video/engineHandle.ts'
import { LiveVideoKitView } from '../../../components/live/video/LiveVideoKitView.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { now } from '../../../device/clock'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { fetchLiveTrendings } from '../../../store/discovery/foundListings.ts'
import { useSelector } from '../../../store/hooks.ts'
import { livesSessionsSelector } from '../../../store/live/shows.ts'
import { Shown } from '../Shown.tsx'

const { hostRole, viewerRole, fullScreenMode: mode, gridLayout, pinnedLayout } = liveVideoSettings
const selectShows = livesSessionsSelector('trendingLives')

/** The call of the first show on air, or else of a channel that only this page knows. */
export const LiveVideo = () => {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(fetchLiveTrendings()), [dispatch])
  const channel = useSelector(state => selectShows(state, now()).find(({ isLive }) => isLive)?.id) ?? 'gallery'
  const [isInRoom, setIsInRoom] = useState(false)
  return (
    <>
      <Shown as="a preview, while no room is open">
        <View style={styles.preview}>
          <LiveSessionCover isFocus show={{ id: channel, isLive: true }} />
        </View>
      </Shown>
      <Button title={isInRoom ? 'Leave the room' : 'Open the room'} onPress={() => setIsInRoom(now => !now)} />
      {isInRoom && <Room channel={channel} leave={() => setIsInRoom(false)} />}
    </>
  )
}

const Room = ({ channel, leave }: { channel: string; leave: () => void }) => {
  const engine = useRef<EngineHandle>(null)
  const [isOnStage, setIsOnStage] = useState(false)
  const [layout, setLayout] = useState<number>(gridLayout)
  const enter = (isWithoutCamera: boolean) => {
    engine.current?.muteVideo(isWithoutCamera)
    setIsOnStage(true)
  }
  return (
    <Shown as="the room, with the buttons of the call itself">
      <View style={styles.room}>
        <LiveVideoKitView
          connectionData={{ channel }}
          settings={{ role: isOnStage ? hostRole : viewerRole, mode, layout, profile: '720p_6' }}
          rtcCallbacks={{ EndCall: leave }}
          agoraEngineRef={engine}
        />
      </View>
      <Button
        secondary
        title="The other layout"
        onPress={() => setLayout(now => (now === gridLayout ? pinnedLayout : gridLayout))}
      />
      {isOnStage ? (
        <Button title="Leave the stage" onPress={() => setIsOnStage(false)} />
      ) : (
        <>
          <Button title="Go on stage" onPress={() => enter(false)} />
          <Button title="Go on stage without a camera" onPress={() => enter(true)} />
        </>
      )}
    </Shown>
  )
}

const styles = StyleSheet.create({
  preview: { width: 180, height: 240 },
  room: { height: 480 },
})
