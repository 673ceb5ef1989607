import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { usePresence } from '../../../components/live/channel/usePresence.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { handleShareLiveSession } from '../../../components/live/handleShareLiveSession.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { Control, Row, Section } from './Section.tsx'

/** The show as a whole. */
export const Show = () => {
  const { liveId, isHost, isInPracticeMode } = useOpenShow()
  const { soldListing, isMuteNotificationSound, handleMuteNotificationSound, finishLive } = useLive()
  const { hasHost } = usePresence()
  return (
    <Section title="Show">
      <AppText>{isInPracticeMode ? 'Practice' : hasHost ? 'On air' : 'The host is away'}</AppText>
      {soldListing && (
        <AppText bold>{`${soldListing.buyerDisplayName ?? 'You'} got ${soldListing.listingTitle}`}</AppText>
      )}
      <Row>
        <Control title={isMuteNotificationSound ? 'Sounds on' : 'Sounds off'} onPress={handleMuteNotificationSound} />
        <Control title="Share" onPress={() => void handleShareLiveSession(liveId)} />
        {isHost && <Control title="Finish the show" onPress={finishLive} />}
      </Row>
    </Section>
  )
}
