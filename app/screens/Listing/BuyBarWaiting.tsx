import { Button } from '../../components/Button.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { t } from '../../i18n/t.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { useUnread } from './useUnread.ts'

/** Until it is known what may be done here. */
export const BuyBarWaiting = ({ listingId }: { listingId: string }) => {
  const { tryAgain } = useUnread(listingId)
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const loading = <Skeleton height={48} radius={24} />
  if (tryAgain) return <TryAgain tryAgain={tryAgain} />
  return isSignedIn && !isKnown ? <NoRecordYet loading={loading} Failed={TryAgain} /> : loading
}

const TryAgain = ({ tryAgain }: { tryAgain: () => void }) => (
  <Button secondary height={48} title={t('screen:form:TryAgain')} onPress={tryAgain} />
)
