import { useEffect, useEffectEvent } from 'react'
import type { Mistakes } from '../../../domain/schema.ts'

interface RefusedForm {
  readonly refuse: (mistakes: Mistakes) => void
}

/** Marks the fields that an error is about. What is about none of them is left, for a banner to say. */
export function useRefusal<Failure>(
  form: RefusedForm,
  error: Failure | null,
  mistakesIn: (error: Failure) => Mistakes | undefined,
) {
  const refuse = useEffectEvent((error: Failure) => {
    const mistakes = mistakesIn(error)
    if (mistakes) form.refuse(mistakes)
  })
  useEffect(() => {
    if (error) refuse(error)
  }, [error])
  return error && !mistakesIn(error) ? error : null
}
