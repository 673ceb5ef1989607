import { memo } from 'react'
import { ListingsProvider } from '../../components/live/channel/ListingsProvider.tsx'
import { LiveProvider } from '../../components/live/channel/LiveProvider.tsx'
import { SaleNews } from '../../components/live/channel/SaleNews.tsx'
import { SupabaseProvider } from '../../components/live/channel/SupabaseProvider.tsx'
import { useSpeaker } from '../../components/live/channel/useSpeaker.ts'
import { UserPaymentSettingsProvider } from '../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { Chat } from './Chat.tsx'
import { Delivery } from './Delivery.tsx'
import { Note } from './Note.tsx'
import { OnScreen } from './OnScreen.tsx'
import { People } from './People.tsx'
import { Plants } from './Plants.tsx'
import { Show } from './Show.tsx'
import { Video } from './Video.tsx'

interface Props {
  liveId: string
  isHost?: boolean
  isInPracticeMode?: boolean
}

/** Not drawn again with the screen around it: it is large. */
export const Room = memo((show: Props) => {
  const { userId, displayName, avatarUrl } = useSpeaker()
  return (
    <SupabaseProvider {...show} myUserId={userId} myDisplayName={displayName} myProfilePicture={avatarUrl}>
      <LiveProvider>
        <UserPaymentSettingsProvider liveId={show.liveId}>
          <ListingsProvider>
            <SaleNews />
            <Show />
            <Video />
            <OnScreen />
            <Plants />
            {!show.isHost && <Delivery />}
            <Chat />
            <Note />
            <People />
          </ListingsProvider>
        </UserPaymentSettingsProvider>
      </LiveProvider>
    </SupabaseProvider>
  )
})
