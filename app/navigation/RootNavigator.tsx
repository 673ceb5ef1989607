import { useLayoutEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../store/hooks.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'
import { stackOf } from './stackOf.tsx'
import { rootTable } from './tables/root.ts'

const RootStack = stackOf(rootTable, 'modal')

/** Every screen of the app. */
export const RootNavigator = () => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  // Before the first screen misses the record and asks for it, too.
  useLayoutEffect(() => {
    if (isSignedIn) dispatch(getCurrentUser())
  }, [dispatch, isSignedIn])

  return <RootStack />
}
