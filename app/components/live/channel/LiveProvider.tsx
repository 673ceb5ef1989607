import { createContext, type ReactNode, use } from 'react'
import { navigate } from '../../../navigation/service.ts'
import { stopLiveRecording, updateLiveAt } from '../../../store/live/session.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useAudienceReport } from './useAudienceReport.ts'
import { useFollowHost } from './useFollowHost.ts'
import { useGuestPart } from './useGuestPart.ts'
import { useLeaving } from './useLeaving.ts'
import { useModeration } from './useModeration.ts'
import { useRoomAlerts } from './useRoomAlerts.ts'
import { useBroadcast, useOpenShow, useSaving } from './useRoom.ts'
import { useRoomSounds } from './useRoomSounds.ts'
import { useSheet } from './useSheet.ts'
import { useSoldListing } from './useSoldListing.ts'

function useLiveRoom() {
  const { liveId, isInPracticeMode = false } = useOpenShow()
  const broadcast = useBroadcast()
  const save = useSaving()
  const videoActions = useSheet('videoActions')
  const { leaveLiveStream, ...guestPart } = useGuestPart()
  const broadcastEndEvent = () => broadcast('users', { action: 'finished-live' })

  return {
    liveId,
    isInPracticeMode,
    ...useModeration(),
    ...guestPart,
    ...useRoomSounds(),
    ...useSoldListing(),
    ...videoActions,
    ...useSheet('users'),
    ...useSheet('liveTimer'),
    ...useSheet('practiceMode'),
    ...useSheet('note'),
    /** This person leaves the video. */
    closeCallInvitation() {
      videoActions.closeVideoActionsModal()
      return leaveLiveStream()
    },
    /** Viewers say so, too, when the host stays away. */
    broadcastEndEvent,
    /** The host ends the show; a practice is only left. */
    finishLive() {
      save(updateLiveAt(liveId, false, true))
      save(stopLiveRecording(liveId))
      void broadcastEndEvent()
      leaveRoom(liveId, () => {
        if (!isInPracticeMode) navigate('LiveSessionFinished', { liveId })
      })
    },
  }
}

type Live = ReturnType<typeof useLiveRoom>
const LiveContext = createContext<Live | undefined>(undefined)

/** What the parts of an open room share beside its state; the preparation screen has none of it. */
export function useLive(): Live {
  const live = use(LiveContext)
  if (!live) throw new Error('No room is open here.')
  return live
}

/** Apart, since it follows much that would have all parts of the room drawn again. */
const Unseen = () => {
  useFollowHost()
  useAudienceReport()
  useRoomAlerts()
  useLeaving(useLive().soldListing !== undefined)
  return null
}

export const LiveProvider = ({ children }: { children: ReactNode }) => (
  <LiveContext value={useLiveRoom()}>
    <Unseen />
    {children}
  </LiveContext>
)
