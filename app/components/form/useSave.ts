import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import type { Made } from '../../store/actions.ts'
import { useSelector } from '../../store/hooks.ts'
import { idle } from '../../store/reducer.ts'
import { type Form, type Save, selectSave } from '../../store/saves.ts'
import { useOutcome } from './useOutcome.ts'

/** Sends a form and tells what became of that. `changes` is whatever differs once somebody has changed the form. */
export function useSave(form: Form, changes: unknown, onSaved?: (save: Save) => void) {
  const dispatch = useDispatch()
  const save = useSelector(selectSave(form))
  // Of an earlier visit only what still runs is of interest.
  const [earlier] = useState(save)
  const { isLoading, error, result } = save === earlier && !save.isLoading ? idle : save
  const [sent, setSent] = useState(changes)
  /** Whoever has gone on typing sees other values than those that were saved. */
  const isSaved = result === 'success' && sent === changes

  const finish = useEffectEvent(() => onSaved?.(save))
  useEffect(() => {
    if (isSaved) finish()
  }, [isSaved])

  return {
    send: (request: Made<string, object>) => {
      setSent(changes)
      dispatch(request)
    },
    isLoading,
    error: useOutcome(error, changes),
    isSaved,
  }
}
