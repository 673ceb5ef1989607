import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { getCurrentUser } from '../store/currentUser.ts'
import { useSelector, useStore } from '../store/hooks.ts'
import { LoadFailed } from './LoadFailed.tsx'

interface Props {
  loading: React.ReactNode
  Failed?: React.ComponentType<{ tryAgain: () => void }>
}

/** In place of what the record of whoever is signed in fills, until it is there: `loading`, or why it does not come. */
export const NoRecordYet = ({ loading, Failed = LoadFailed }: Props) => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const hasFailed = useSelector(state => state.myUser.error !== null)
  const load = useCallback(() => void dispatch(getCurrentUser()), [dispatch])

  useFocusEffect(
    useCallback(() => {
      if (!getState().myUser.isLoading) load()
    }, [getState, load]),
  )

  if (!hasFailed) return loading
  return <Failed tryAgain={load} />
}
