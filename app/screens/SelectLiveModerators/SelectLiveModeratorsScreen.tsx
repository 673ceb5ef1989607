import { OwnShow } from '../../components/live/OwnShow.tsx'
import type { RouteParams } from '../../navigation/routes.ts'
import { ModeratorsForm } from './ModeratorsForm.tsx'

/** Who moderates a show. */
export const SelectLiveModeratorsScreen = ({ route }: { route: { params?: RouteParams['SelectLiveModerators'] } }) => {
  const { liveId = '' } = route.params ?? {}
  return (
    <OwnShow key={liveId} liveId={liveId}>
      {({ publicData: { moderators } }) => <ModeratorsForm liveId={liveId} present={moderators} />}
    </OwnShow>
  )
}
