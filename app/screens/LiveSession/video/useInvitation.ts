import { useEffect, useState } from 'react'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useLiveEvents } from '../../../components/live/channel/useRoom.ts'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { useOpenWhenIdle } from '../../../components/ui/sheets/SheetStage.tsx'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useOwnDevices } from './EngineProvider.tsx'

/** Whether the host waits for this person on video. While the host is away, there is no call to join. */
export function useIsAwaited() {
  const { isInvited, isParticipatingLiveStream } = useLive()
  const hasCall = useOwnDevices() !== undefined
  return isInvited && !isParticipatingLiveStream && hasCall
}

/** Opens the invitation by itself once each time that the host invites, and closes it when it no longer holds. */
export function useInvitation() {
  const settings = useUserPaymentSettings()
  const { inviteToJoinVideoModal, openInviteToJoinVideoModal, closeInviteToJoinVideoModal: close } = settings
  const { isInvited, isParticipatingLiveStream } = useLive()
  const isAwaited = useIsAwaited()

  const [wasOpened, setWasOpened] = useState(false)
  const isKnown = isInvited && !isParticipatingLiveStream && (wasOpened || inviteToJoinVideoModal)
  if (isKnown !== wasOpened) setWasOpened(isKnown)
  const myId = useSelector(selectCurrentUserId)
  useLiveEvents(({ event, payload }) => {
    if (event === 'users' && payload.action === 'invite' && payload.users?.includes(myId)) setWasOpened(false)
  })
  useOpenWhenIdle(isAwaited && !wasOpened, openInviteToJoinVideoModal)

  useEffect(() => {
    if (!isAwaited) close()
  }, [isAwaited, close])
  return { isOpen: inviteToJoinVideoModal && isAwaited, close }
}
