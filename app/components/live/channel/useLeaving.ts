import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../../device/alert'
import { now } from '../../../device/clock'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectIsAtPaymentPage } from '../../../store/live/purchaseSelectors.ts'
import { refreshLive, retrieveLiveData } from '../../../store/live/room.ts'
import { selectLiveIsFinished, selectShow } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useAskWhile } from './useAskWhile.ts'
import { useClaim } from './useClaim.ts'
import { hostPatience, useIsLasting, usePresence } from './usePresence.ts'
import { useOpenShow } from './useRoom.ts'

/** Takes people out of the room when the show is over, or when they were blocked. */
export function useLeaving(isCongratulated: boolean) {
  const { liveId, isHost, isInPracticeMode } = useOpenShow()
  const myId = useSelector(selectCurrentUserId)
  const { hostJoined, hasHost } = usePresence()
  const dispatch = useDispatch()

  // A host may go on with a show that was finished before.
  const [cameAt] = useState(now)
  const wasFinished = useSelector(state => isHost && (selectShow(liveId)(state).liveAt ?? 0) < cameAt)
  const isFinished = useSelector(selectLiveIsFinished(liveId)) && !wasFinished
  // The word of a host who has ended it can get lost.
  useAskWhile(!hasHost && !isHost && !isInPracticeMode, () => dispatch(refreshLive(liveId)))
  useClaim(({ action }) => action === 'finished-live')
  // Where the host has long been away, viewers leave, whatever others say.
  const isOver = useIsLasting(hostJoined && !hasHost && !isHost, hostPatience) || isFinished
  // Whoever pays can finish that, and reads how it has ended.
  const isPaying = useSelector(selectIsAtPaymentPage(liveId))
  useOnceInFront(isOver && !isInPracticeMode && !isPaying && !isCongratulated, () =>
    leaveRoom(liveId, () => navigate('LiveSessionFinished', { liveId })),
  )

  useClaim(({ action, users }) => action === 'block' && !!users?.includes(myId), retrieveLiveData)
  const isListed = useSelector(({ liveScreen }) => !!liveScreen.rooms[liveId]?.data?.blockedUsers.includes(myId))
  const isBlocked = isListed && !isHost
  useOnceInFront(isBlocked, () =>
    leaveRoom(liveId, () =>
      showAlert({ title: t('screen:live:LiveUserBlock'), buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }] }),
    ),
  )
}
