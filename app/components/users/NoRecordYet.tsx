import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { retryNow } from '../../device/lifecycle/retryLater'
import { useSelector, useStore } from '../../store/hooks.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'
import { LoadFailed } from '../ui/page/LoadFailed.tsx'

interface Props {
  loading: React.ReactNode
  Failed?: React.ComponentType<{ tryAgain: () => void }>
}

/** In place of what the record of whoever is signed in fills, until it is there: `loading`, or why it does not come. */
export const NoRecordYet = ({ loading, Failed = LoadFailed }: Props) => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const error = useSelector(({ myUser }) => myUser.error)
  const load = useCallback(() => {
    const { isLoading, error } = getState().myUser
    // The start reads it, too; but who tries again waits for no try that hangs.
    if (!isLoading || error) dispatch(getCurrentUser())
  }, [dispatch, getState])
  useFresh(load, { every: 60_000, error })

  return error ? <Failed tryAgain={retryNow} /> : loading
}
