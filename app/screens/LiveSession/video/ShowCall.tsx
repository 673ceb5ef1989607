/*
 * Connects this device to the video call of the open show, for hosts and viewers alike. The role
 * decides whether it sends: somebody on stage gets the host role while the room is in front, and
 * everybody else the viewer role. The call hands its engine to the ref from EngineProvider,
 * through which the buttons elsewhere in the room reach it.
 */
import { useIsFocused } from '@react-navigation/native'
import { use } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { SupabaseContext } from '../../../components/live/channel/useRoom.ts'
import { LiveVideoKitView } from '../../../components/live/video/LiveVideoKitView.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { useEngine } from './EngineProvider.tsx'

const { hostRole, viewerRole, fullScreenMode, gridLayout } = liveVideoSettings
const look = { mode: fullScreenMode, layout: gridLayout, profile: '720p_6' } as const

/** The video call of the show. Nobody is seen or heard from here while another screen lies over the room. */
export const ShowCall = ({ isOnStage }: { isOnStage: boolean }) => {
  const { liveId, room } = use(SupabaseContext)
  // Losing focus changes the role and leaves the view mounted, so a host who opens another screen
  // turns into a viewer of their own call and takes the stage again on return.
  const isInFront = useIsFocused()
  return (
    <LiveVideoKitView
      connectionData={{ channel: room.name, liveId }}
      settings={{ ...look, role: isOnStage && isInFront ? hostRole : viewerRole }}
      styleProps={{ localBtnContainer: styles.none }}
      loader={<ActivityIndicator size="large" color={materialTheme.COLORS.WHITE} />}
      agoraEngineRef={useEngine()}
    />
  )
}

const styles = StyleSheet.create({ none: { display: 'none' } })
