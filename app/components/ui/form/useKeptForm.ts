import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { enteredOf } from '../../../domain/formValues.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { FormRoute } from '../../../store/submissions.ts'
import { formTyped, selectTyped } from '../../../store/typed.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { type FormOptions, useForm } from './useForm.ts'

/**
 * A form that opens with what the same person has typed there before, until that is sent, or else with `begun`. What
 * nobody may find on the device is left out: then `names` are the fields that are kept.
 */
export function useKeptForm<Values extends object, Sent>(
  route: FormRoute,
  options: FormOptions<Values, Sent>,
  names?: readonly (keyof Values & string)[],
) {
  const dispatch = useDispatch()
  const userId = useSelector(selectCurrentUserId)
  const [isBegun, setIsBegun] = useState(false)
  // A key draws the form once.
  const typed = useSelector(state => (isBegun ? undefined : selectTyped(route)(state)))
  const form = useForm({ ...options, begun: typed ?? options.begun })
  const { changes, entry } = form
  if (changes > 0 && !isBegun) setIsBegun(true)

  const keep = useEffectEvent((userId: string) => dispatch(formTyped(userId, route, enteredOf(entry, names))))
  useEffect(() => {
    // Their record may come after their first words.
    if (changes > 0 && userId) keep(userId)
  }, [changes, userId])
  return form
}
