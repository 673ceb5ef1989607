import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../components/ui/hooks/useFresh.ts'
import { useStore } from '../store/hooks.ts'
import { refreshMyUser } from '../store/users/currentUser.ts'
import { selectCurrentUserId } from '../store/users/currentUserSelectors.ts'

const aMinute = 60_000

/** Keeps the counts on the tabs true while somebody looks at them, also where no push tells of news. */
export function useFreshBadges() {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const read = useCallback(() => {
    const state = getState()
    // The first read, and that of a return to the app, is somebody else's.
    if (selectCurrentUserId(state) && !state.myUser.isLoading) dispatch(refreshMyUser())
  }, [dispatch, getState])
  useFresh(read, { every: aMinute, holds: aMinute / 2 })
}
