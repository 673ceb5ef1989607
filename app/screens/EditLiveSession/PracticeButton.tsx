import { isAt } from '../../components/live/channel/comeTo.ts'
import { Button } from '../../components/ui/Button.tsx'
import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { now } from '../../device/clock'
import { t } from '../../i18n/t.ts'
import { openRoomAnew } from '../../navigation/service.ts'
import { useStore } from '../../store/hooks.ts'
import { selectLiveScheduledDate } from '../../store/live/showSelectors.ts'
import { useEnterRoom } from './goLive/useEnterRoom.ts'

/** Opens the room for its host alone, also once the show has begun. */
export const PracticeButton = ({ liveId }: { liveId: string }) => {
  const { getState } = useStore()
  const open = () => {
    const hasBegun = now() >= selectLiveScheduledDate(liveId)(getState())
    openRoomAnew({ liveId, isHost: true, shouldKeepPracticeMode: hasBegun })
  }
  const { enter, isAsking } = useEnterRoom({ liveId, isPractice: true, open })
  // Their own room can lie open beneath.
  const ask = () => (isAt(`air ${liveId}`) ? askFirst({ title: t('screen:live:PractiseOffAir') }, enter) : enter())
  return <Button secondary height={44} title={t('screen:myListings:PracticeMode')} loading={isAsking} onPress={ask} />
}
