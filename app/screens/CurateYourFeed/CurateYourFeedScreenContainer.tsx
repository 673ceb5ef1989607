import { LogoLoader } from '../../components/ui/page/LogoLoader.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { CurateYourFeedScreen } from './CurateYourFeedScreen.tsx'

/** What somebody follows already must be known before they choose anew. */
export const CurateYourFeedScreenContainer = () =>
  useSelector(selectCurrentUserId) ? <CurateYourFeedScreen /> : <NoRecordYet loading={<LogoLoader />} />
