import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getCurrentUser } from '../store/currentUser.ts'
import { selectToken } from './session.ts'
import { stackOf } from './stackOf.tsx'
import { rootTable } from './tables/root.ts'

const RootStack = stackOf(rootTable, 'modal')

/** Every screen of the app. */
export const RootNavigator = () => {
  const dispatch = useDispatch()
  const token = useSelector(selectToken)
  useEffect(() => {
    if (token !== null) dispatch(getCurrentUser())
  }, [dispatch, token])

  return <RootStack />
}
