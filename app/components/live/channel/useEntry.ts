import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { closeWaitingRoom } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { refreshLive } from '../../../store/live/room.ts'
import { useFresh } from '../../ui/hooks/useFresh.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useHasStarted } from './useHasStarted.ts'
import { useWaitingFirst } from './useWaitingFirst.ts'

/** A show that was deleted has no room, and one that is yet to begin has none for viewers. */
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
  useOnceInFront(isGone, () =>
    leaveRoom(liveId, () =>
      showAlert({ title: t('screen:live:ShowGone'), buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }] }),
    ),
  )
  useWaitingFirst(liveId, isHost)
}
