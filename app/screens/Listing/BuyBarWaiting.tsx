import { Button } from '../../components/ui/Button.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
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
