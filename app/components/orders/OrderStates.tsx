import { useState } from 'react'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { EmptyState } from '../ui/page/EmptyState.tsx'
import { FailureBar } from '../ui/page/FailureBar.tsx'
import { LoadFailed } from '../ui/page/LoadFailed.tsx'
import { NoRecordYet } from '../users/NoRecordYet.tsx'
import type { OrderProps, useOrder } from './useOrder.ts'

interface Props extends ReturnType<typeof useOrder> {
  /** Its placeholder. */
  loading: React.ReactNode
  children?: (known: OrderProps) => React.ReactNode
}

/** What is about an order, or why it is not there. */
export const OrderStates = ({ known, error, isBehind, isNotFound, isLoading, loading, children }: Props) => {
  const isMyRecordHere = useSelector(selectCurrentUserId) !== ''
  const [errorBefore, setErrorBefore] = useState<typeof error>(null)
  if (!known && error !== errorBefore) setErrorBefore(error)
  if (!isMyRecordHere) return <NoRecordYet loading={loading} />
  if (known)
    return (
      <>
        {/* One lost answer is no news, least of all to whoever has just paid. The order itself may come well before the
            rest of what its page reads. */}
        {isBehind && error !== errorBefore && <FailureBar tryAgain={retryNow} />}
        {children?.(known)}
      </>
    )
  if (isNotFound)
    return (
      <EmptyState
        isPage
        icon={{ family: 'Feather', name: 'package' }}
        title={t('screen:booking:NotFound')}
        text={t('screen:booking:NotFoundHint')}
        button={{ title: t('screen:booking:MyBookingsLabel'), onPress: () => navigate('MyBookings') }}
      />
    )
  return error && !isLoading ? <LoadFailed isPage tryAgain={retryNow} /> : loading
}
