import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useHasStarted } from './useHasStarted.ts'

/** A show that was deleted has no room, and viewers find none before the time for which it is planned. */
export function useEntry(liveId: string, isHost = false) {
  const isGone = useSelector(({ liveScreen }) => liveScreen.rooms[liveId]?.isGone ?? false)
  const isTooEarly = useHasStarted(liveId) === false && !isHost
  useOnceInFront(isGone || isTooEarly, () =>
    leaveRoom(liveId, () =>
      showAlert({
        title: t('screen:live:LiveUserBlockPracticeMode'),
        buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }],
      }),
    ),
  )
}
