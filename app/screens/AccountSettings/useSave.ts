import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useOutcome } from '../../components/form/useOutcome.ts'
import { deepMerge } from '../../domain/merge.ts'
import type { ActionOf, Made } from '../../store/actions.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import type { Operation, StoredError } from '../../store/reducer.ts'
import type { updateUser } from '../../store/user.ts'

interface Options {
  /** Of the form: what became of its save holds until the next one. */
  readonly changes: number
  readonly isStored?: boolean
  readonly onSaved?: () => void
}

/** What became of the form's own save: whatever else its slice tells of, before or meanwhile, is none of it. */
function useSave({ isLoading, error, result }: Operation, { changes, isStored = true, onSaved }: Options) {
  const dispatch = useDispatch()
  const [stage, setStage] = useState<'sent' | 'saved' | StoredError>()
  const isSaved = stage === 'saved'
  if (stage === 'sent' && error) setStage(error)
  else if (stage === 'sent' && result === 'success' && isStored) setStage('saved')
  const outcome = useOutcome(stage, changes)

  const finish = useEffectEvent(() => onSaved?.())
  useEffect(() => {
    if (isSaved) finish()
  }, [isSaved])

  return {
    send: (request: Made<string, object>) => {
      setStage('sent')
      dispatch(request)
    },
    isLoading: stage === 'sent' && isLoading,
    error: typeof outcome === 'object' ? outcome : null,
    isSaved: outcome === 'saved',
  }
}

/** Saves of e-mail, username and password. */
export function useAccountSave(changes: number, onSaved?: () => void) {
  const { isLoadingUpdate, errorUpdate, resultUpdate } = useSelector(state => state.myUser)
  return useSave({ isLoading: isLoadingUpdate, error: errorUpdate, result: resultUpdate }, { changes, onSaved })
}

/** Saves of the profile. The app writes to it by itself as well, so only the record tells whether this one is there. */
export function useProfileSave(changes: number) {
  const myUser = useSelector(selectMyUser)
  const [sent, setSent] = useState({})
  const save = useSave(
    useSelector(state => state.user),
    { changes, isStored: deepMerge(myUser, sent) === myUser },
  )
  const send = (request: ActionOf<typeof updateUser>) => {
    setSent(request.payload.user ?? {})
    save.send(request)
  }
  return { ...save, send }
}
