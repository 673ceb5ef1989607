import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../../device/alert'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { fetchListing } from '../../../store/listings/listing.ts'
import { useOnceInFront } from '../../ui/hooks/useOnceInFront.ts'
import { leaveRoom } from './leaveRoom.ts'
import { useHasStarted } from './useHasStarted.ts'

/** Viewers find no room before the time for which a show is planned: they wait for it. */
export function useWaitingFirst(liveId: string, isHost = false) {
  const isTooEarly = useSureOf(useHasStarted(liveId) === false && !isHost, liveId)
  useOnceInFront(isTooEarly, () =>
    leaveRoom(liveId, () => {
      navigate('LiveSessionWaiting', { liveId })
      showAlert({
        title: t('screen:live:LiveUserBlockPracticeMode'),
        message: t('screen:live:NotBegunYet'),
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
