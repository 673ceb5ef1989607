import { useState } from 'react'
import { useDispatch } from 'react-redux'
import type { Made } from '../../../store/actions.ts'
import { useSelector } from '../../../store/hooks.ts'
import { type FormRoute, type Submission, selectSubmission } from '../../../store/submissions.ts'
import { useOfThisVisit } from '../hooks/useOfThisVisit.ts'
import { useOnceInFront } from '../hooks/useOnceInFront.ts'
import { useOutcome } from './useOutcome.ts'

/** Sends a form and tells what became of that. `changes` is whatever differs once somebody has changed the form. */
export function useSave(form: FormRoute, changes: unknown, onSaved?: (save: Submission) => void) {
  const dispatch = useDispatch()
  const save = useSelector(selectSubmission(form))
  const { isLoading, error, result } = useOfThisVisit(save)
  const [sent, setSent] = useState(changes)
  /** Whoever has gone on typing sees other values than those that were saved. */
  const isSaved = result === 'success' && sent === changes

  useOnceInFront(isSaved, () => onSaved?.(save))

  return {
    send: (request: Made<string, object>) => {
      setSent(changes)
      dispatch(request)
    },
    isLoading,
    error: useOutcome(error, changes),
    isSaved,
    /** What is typed is saved, or on its way: whoever leaves loses nothing. */
    isSent: isSaved || (isLoading && sent === changes),
  }
}
