import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useHasStarted } from './useHasStarted.ts'

/** Viewers find no room before the time for which its show is planned. */
export function useEntry(liveId: string) {
  const isTooEarly = useHasStarted(liveId) === false
  useOnceInFront(isTooEarly, () =>
    leaveRoom(liveId, () =>
      showAlert({
        title: t('screen:live:LiveUserBlockPracticeMode'),
        buttons: [{ text: t('screen:form:Ok'), style: 'cancel' }],
      }),
    ),
  )
}
