import { useIsFocused } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { liveVideoSettings } from '../../../domain/live/liveVideoSettings.ts'
import { useIsInFront } from '../../ui/hooks/useIsInFront.ts'
import type { EngineHandle } from '../video/engineHandle.ts'
import { LiveVideoKitView } from '../video/LiveVideoKitView.tsx'

const { viewerRole, fullScreenMode, gridLayout } = liveVideoSettings
const settings = { role: viewerRole, mode: fullScreenMode, layout: gridLayout, profile: '480p_10' } as const

/** What goes on in a show, without a sound; nothing while its host is not to be seen, or nobody looks at the screen. */
export const LiveSessionPreview = ({ channel }: { channel: string }) => {
  const isFocused = useIsFocused()
  // A call goes on behind other apps, and costs whoever pays for the connection.
  const isInFront = useIsInFront()
  return isFocused && isInFront ? <Preview key={channel} channel={channel} /> : null
}

const Preview = ({ channel }: { channel: string }) => {
  const engine = useRef<EngineHandle>(null)
  const [isThere, setIsThere] = useState(false)
  return (
    <View style={[styles.preview, !isThere && styles.away]}>
      <LiveVideoKitView
        connectionData={{ channel }}
        settings={settings}
        rtcCallbacks={{
          JoinChannelSuccess: () => engine.current?.muteAllStreamers(true),
          PictureChanged: setIsThere,
        }}
        styleProps={{ UIKitContainer: styles.clear, localBtnContainer: styles.none }}
        agoraEngineRef={engine}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // The call leaves a thin edge around its pictures.
  preview: { position: 'absolute', inset: -1, pointerEvents: 'none' },
  away: { opacity: 0 },
  // The cover stays until there is a first picture.
  clear: { backgroundColor: 'transparent' },
  none: { display: 'none' },
})
