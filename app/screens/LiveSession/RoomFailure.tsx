import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectHasRoomFailed } from '../../store/live/showSelectors.ts'
import { RoomNotice } from './RoomNotice.tsx'

/** What belongs to the show could not be loaded. It is asked for again by itself, too. */
export const RoomFailure = ({ tryAgain }: { tryAgain: () => void }) => (
  <RoomNotice text={t('screen:live:RoomFailed')} action={t('screen:form:TryAgain')} onPress={tryAgain} />
)

export const RoomFailureOf = ({ liveId }: { liveId: string }) =>
  useSelector(selectHasRoomFailed(liveId)) && <RoomFailure tryAgain={retryNow} />
