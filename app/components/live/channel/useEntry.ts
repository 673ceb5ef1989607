import { useCallback, useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { closeWaitingRoom, navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { fetchListing } from '../../../store/listings/listing.ts'
import { refreshLive } from '../../../store/live/room.ts'
import { useFresh } from '../../ui/hooks/useFresh.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useHasStarted } from './useHasStarted.ts'

/** A show that was deleted has no room, and viewers find none before the time for which it is planned: they wait for it. */
export function useEntry(liveId: string, isHost = false) {
  const hasStarted = useHasStarted(liveId)
  const isUnknown = hasStarted === undefined
  const dispatch = useDispatch()
  const find = useCallback(() => {
    if (isUnknown) dispatch(refreshLive(liveId))
  }, [dispatch, liveId, isUnknown])
  useFresh(find, { every: 5000 })

  useEffect(() => {
    if (hasStarted) closeWaitingRoom(liveId)
  }, [hasStarted, liveId])

  const isGone = useSelector(({ liveScreen }) => liveScreen.rooms[liveId]?.isGone ?? false)
  const isTooEarly = useSureOf(hasStarted === false && !isHost, liveId)
  useOnceInFront(isGone || isTooEarly, () =>
    leaveRoom(liveId, () => {
      if (!isGone) navigate('LiveSessionWaiting', { liveId })
      showAlert({
        title: t(isGone ? 'screen:live:ShowGone' : 'screen:live:LiveUserBlockPracticeMode'),
        buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }],
      })
    }),
  )
}

/** The host may have brought the show forward since this device heard of it: it is read once more before that counts. */
function useSureOf(isEarly: boolean, liveId: string) {
  const dispatch = useDispatch()
  const read = useSelector(({ listingScreen }) => listingScreen.reads[liveId])
  const [before] = useState(read)
  useEffect(() => {
    if (isEarly) dispatch(fetchListing(liveId, false, true))
  }, [dispatch, isEarly, liveId])
  return isEarly && read !== before
}
