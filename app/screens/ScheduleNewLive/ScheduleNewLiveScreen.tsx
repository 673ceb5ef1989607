import { OwnShow } from '../../components/live/OwnShow.tsx'
import type { RootStackParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { ShowFormOf } from './ShowFormOf.tsx'
import { ShowFormWaiting } from './ShowFormWaiting.tsx'

interface Props {
  route: { params?: RootStackParams['ScheduleNewLive'] }
}

/** Plans a show, or changes one. */
export const ScheduleNewLiveScreen = ({ route: { params = {} } }: Props) => {
  const { listingId, isCopy } = params
  // Whether somebody needs a card for it is in their record.
  const isKnown = useSelector(state => Boolean(selectCurrentUserId(state)))
  if (listingId)
    return (
      <OwnShow liveId={listingId} isCopy={isCopy}>
        {show => <ShowFormOf params={params} show={show} />}
      </OwnShow>
    )
  return isKnown ? <ShowFormOf params={params} /> : <ShowFormWaiting isPersonUnknown />
}
