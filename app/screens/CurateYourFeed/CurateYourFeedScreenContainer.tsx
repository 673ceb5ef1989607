import { LogoLoader } from '../../components/LogoLoader.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { CurateYourFeedScreen } from './CurateYourFeedScreen.tsx'

/** What somebody follows already must be known before they choose anew. */
export const CurateYourFeedScreenContainer = () =>
  useSelector(selectCurrentUserId) ? <CurateYourFeedScreen /> : <NoRecordYet loading={<LogoLoader />} />
