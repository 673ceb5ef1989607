import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { Button } from '../ui/Button.tsx'
import { materialTheme } from '../ui/theme.ts'

const { PRIMARY, SECONDARY } = materialTheme.COLORS

/** To the plan of a new show, or to where sellers ask to be let in as hosts. */
export const StartShowButton = () => {
  const { id, metadata } = useSelector(selectMyUser)
  // Whether somebody may host stands in their record.
  const isAwaited = useSelector(selectCurrentUserIsSignedIn) && !id
  const open = () => navigate(metadata?.canCreateLiveSession ? 'ScheduleNewLive' : 'LiveBetaNeedPermission')
  return (
    <Button
      title="Start your show"
      width="50%"
      height={48}
      primaryColor={SECONDARY}
      primaryTextColor={PRIMARY}
      loading={isAwaited}
      onPress={open}
    />
  )
}
