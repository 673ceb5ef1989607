import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { ListingsProvider } from '../../components/live/channel/ListingsProvider.tsx'
import { LiveProvider } from '../../components/live/channel/LiveProvider.tsx'
import { SaleNews } from '../../components/live/channel/SaleNews.tsx'
import { SupabaseProvider } from '../../components/live/channel/SupabaseProvider.tsx'
import { UserMenuProvider } from '../../components/live/channel/UserMenuProvider.tsx'
import { UserPaymentSettingsProvider } from '../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { useSpeaker } from '../../components/live/channel/useSpeaker.ts'
import { BelowSheets, SheetStage } from '../../components/ui/sheets/SheetStage.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { HostLayer } from './host/HostLayer.tsx'
import { HostSheets } from './host/HostSheets.tsx'
import { HostToolsProvider } from './host/HostToolsProvider.tsx'
import { NetworkLost } from './NetworkLost.tsx'
import { RoomFailureOf } from './RoomFailure.tsx'
import { SaleAnnouncement } from './SaleAnnouncement.tsx'
import { EngineProvider } from './video/EngineProvider.tsx'
import { RoomVideo } from './video/RoomVideo.tsx'
import { BidProvider } from './viewer/BidProvider.tsx'
import { ViewerLayer } from './viewer/ViewerLayer.tsx'
import { ViewerSheets } from './viewer/ViewerSheets.tsx'

interface Props {
  liveId: string
  isHost?: boolean
  isInPracticeMode?: boolean
}

/** Not drawn again with the screen around it: it is large. */
export const Room = memo((show: Props) => {
  const { userId, displayName, avatarUrl } = useSpeaker()
  const { liveId, isHost } = show
  return (
    <SupabaseProvider {...show} myUserId={userId} myDisplayName={displayName} myProfilePicture={avatarUrl}>
      <LiveProvider>
        <UserPaymentSettingsProvider liveId={liveId}>
          <ListingsProvider>
            <SaleNews />
            <EngineProvider>
              <HostToolsProvider>
                <UserMenuProvider>
                  <BidProvider>
                    <SheetStage>
                      <SaleAnnouncement />
                      <BelowSheets>
                        <RoomVideo />
                        <LinearGradient colors={shade} style={styles.shade} />
                        {isHost ? <HostLayer /> : <ViewerLayer />}
                        <RoomFailureOf liveId={liveId} />
                      </BelowSheets>
                      {isHost ? <HostSheets /> : <ViewerSheets liveId={liveId} />}
                      <NetworkLost />
                    </SheetStage>
                  </BidProvider>
                </UserMenuProvider>
              </HostToolsProvider>
            </EngineProvider>
          </ListingsProvider>
        </UserPaymentSettingsProvider>
      </LiveProvider>
    </SupabaseProvider>
  )
})

const { VIDEO_EDGE: dark, DARK_VEIL: ground, VIDEO_SHADE: light, FADED_BLACK: clear } = materialTheme.COLORS
/** So that words can be read over any picture. */
const shade = [dark, clear, clear, clear, clear, clear, light, ground, dark] as const

const styles = StyleSheet.create({ shade: { position: 'absolute', inset: 0, pointerEvents: 'none' } })
