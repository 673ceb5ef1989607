import { now } from '../../../device/clock'
import { navigate } from '../../../navigation/service.ts'
import type { LiveShow } from '../../../store/live/shows.ts'

type Opened = Pick<LiveShow, 'id' | 'liveDate' | 'isLive'>

/** Into its room, or to where one waits for it to begin. Its host prepares it, where `isOwn` says so. */
export const openShow = ({ id: liveId, liveDate, isLive }: Opened, isOwn = false) => {
  const isAhead = !isLive && Date.parse(liveDate ?? '') > now()
  if (isAhead) navigate('LiveSessionWaiting', { liveId })
  else if (isOwn) navigate('EditLiveSession', { liveId })
  else navigate('LiveSession', { liveId })
}
