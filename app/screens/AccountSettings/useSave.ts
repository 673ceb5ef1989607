import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import { deepMerge } from '../../domain/merge.ts'
import type { ActionOf, Made } from '../../store/actions.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import type { Operation } from '../../store/reducer.ts'
import type { updateUser } from '../../store/user.ts'

interface Options {
  readonly isStored?: boolean
  readonly onSaved?: () => void
}

/** What became of the form's own save: whatever else its slice tells of, before or meanwhile, is none of it. */
function useSave({ isLoading, error, result }: Operation, { isStored = true, onSaved }: Options = {}) {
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
export function useAccountSave(onSaved?: () => void) {
  const { isLoadingUpdate, errorUpdate, resultUpdate } = useSelector(state => state.myUser)
  return useSave({ isLoading: isLoadingUpdate, error: errorUpdate, result: resultUpdate }, { onSaved })
}

/** Saves of the profile. The app writes to it by itself as well, so only the record tells whether this one is there. */
export function useProfileSave() {
  const myUser = useSelector(selectMyUser)
  const [sent, setSent] = useState({})
  const save = useSave(
    useSelector(state => state.user),
    { isStored: deepMerge(myUser, sent) === myUser },
  )
  const send = (request: ActionOf<typeof updateUser>) => {
    setSent(request.payload.user ?? {})
    save.send(request)
  }
  return { ...save, send }
}
