import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { SupabaseContext } from '../../../components/live/channel/useRoom.ts'
import { LiveVideoKitView } from '../../../components/live/video/LiveVideoKitView.tsx'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { useEngine } from './EngineProvider.tsx'

const { hostRole, viewerRole, fullScreenMode, gridLayout } = liveVideoSettings
const look = { mode: fullScreenMode, layout: gridLayout, profile: '720p_6' } as const

/** The picture of the show, behind all else. */
export const RoomVideo = () => {
  const { isHost, room } = use(SupabaseContext)
  const { isParticipatingLiveStream } = useLive()
  const role = isHost || isParticipatingLiveStream ? hostRole : viewerRole
  return (
    <View style={styles.video}>
      <LiveVideoKitView
        connectionData={{ channel: room.name }}
        settings={{ ...look, role }}
        agoraEngineRef={useEngine()}
      />
    </View>
  )
}

const styles = StyleSheet.create({ video: { position: 'absolute', inset: 0 } })
