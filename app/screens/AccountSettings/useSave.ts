import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { Made } from '../../store/actions.ts'
import type { Operation } from '../../store/reducer.ts'
import type { RootState } from '../../store/root.ts'

interface Options {
  /** Whether the record has what was sent; for slices in which others save as well. */
  readonly isStored?: boolean
  readonly onSaved?: () => void
}

/** What became of the form's own save: whatever else its slice tells of, before or meanwhile, is none of it. */
export function useSave({ isLoading, error, result }: Operation, { isStored = true, onSaved }: Options = {}) {
  const dispatch = useDispatch()
  const [stage, setStage] = useState<'sent' | 'saved'>()
  const isSent = stage === 'sent'
  const isSaved = stage === 'saved'
  if (isSent && result === 'success' && isStored) setStage('saved')

  const finish = useEffectEvent(() => onSaved?.())
  useEffect(() => {
    if (isSaved) finish()
  }, [isSaved])

  return {
    send: (request: Made<string, object>) => {
      setStage('sent')
      dispatch(request)
    },
    isLoading: isSent && isLoading,
    error: isSent ? error : null,
    isSaved,
  }
}

/** Saves of e-mail, username and password. */
export function useAccountSave(options?: Options) {
  const { isLoadingUpdate, errorUpdate, resultUpdate } = useSelector((state: RootState) => state.myUser)
  return useSave({ isLoading: isLoadingUpdate, error: errorUpdate, result: resultUpdate }, options)
}
