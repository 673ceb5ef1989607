import { useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import { onAppState } from '../../../device/lifecycle/appState'
import { mayEndApp } from '../../../device/platform'
import type { Entered } from '../../../domain/formValues.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { FormRoute } from '../../../store/submissions.ts'
import { formTyped } from '../../../store/typed.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'

/**
 * For a form that is given up when somebody closes it: it is kept only as long as the app is not in front, which the
 * phone may end meanwhile.
 */
export function useKeptWhileAway(route: FormRoute, unsaved: () => Entered | undefined) {
  const dispatch = useDispatch()
  const userId = useSelector(selectCurrentUserId)
  const keep = useEffectEvent((isAway: boolean) => {
    if (userId) dispatch(formTyped(userId, route, isAway ? unsaved() : undefined))
  })
  useEffect(() => {
    if (mayEndApp) return onAppState(state => state !== 'inactive' && keep(state === 'background'))
  }, [])
}
