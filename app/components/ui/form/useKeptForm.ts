import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { type FormOptions, useForm } from './useForm.ts'

interface Kept<Values> {
  readonly typed?: { readonly by: string; readonly values: Values }
}

/**
 * A form that outlives a lost session. A prompt to sign in takes its place meanwhile, but the route stays, and so does
 * what was typed, for the same person.
 */
export function useKeptForm<Values extends object, Sent>(options: FormOptions<Values, Sent>) {
  const navigation = useNavigation()
  const { key, params } = useRoute()
  const by = useSelector(selectCurrentUserId)
  const { typed } = (params ?? {}) as Kept<Values>
  const [initial] = useState(typed?.by === by ? typed.values : options.initial)
  const form = useForm({ ...options, initial })

  const keep = useEffectEvent(() => {
    const isClosed = !navigation.getState()?.routes.some(route => route.key === key)
    const kept: Kept<Values> = { typed: { by, values: form.values } }
    if (!isClosed) navigation.dispatch({ ...CommonActions.setParams(kept), source: key })
  })
  useEffect(() => () => keep(), [])
  return form
}
