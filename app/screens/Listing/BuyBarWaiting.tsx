import { Button } from '../../components/ui/Button.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOrderPage } from '../../store/orders/orders.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { useUnread } from './useUnread.ts'

interface Props {
  listingId: string
  /** The order that the page was opened to pay. */
  bookingId?: string
}

/** Until it is known what may be done here. */
export const BuyBarWaiting = ({ listingId, bookingId = '' }: Props) => {
  const { isUnread, tryAgain } = useUnread(listingId)
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const hasNoOrder = useSelector(selectOrderPage(bookingId)).error !== null
  const loading = <Skeleton height={48} radius={24} />
  if (tryAgain) return <TryAgain tryAgain={tryAgain} />
  if (isSignedIn && !isKnown) return <NoRecordYet loading={loading} Failed={TryAgain} />
  return hasNoOrder && !isUnread ? <TryAgain tryAgain={retryNow} /> : loading
}

const TryAgain = ({ tryAgain }: { tryAgain: () => void }) => (
  <Button secondary height={48} title={t('screen:form:TryAgain')} onPress={tryAgain} />
)
