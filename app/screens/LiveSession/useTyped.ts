import { useMemo } from 'react'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { valueAt } from '../../domain/formValues.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { formTyped, selectTyped } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/**
 * What somebody has typed in the room of a show and what has not gone out yet; nothing where they have left all as it
 * was. It outlasts the room, which may open anew by itself.
 */
export function useTyped(field: 'line' | 'note') {
  const { liveId } = useOpenShow()
  const { dispatch, getState } = useStore()
  const kept = useMemo(() => {
    const form: FormRoute = ['LiveSession', { liveId, field }]
    const read = (state: RootState) => {
      const text = valueAt(selectTyped(form)(state)?.values, field)
      return typeof text === 'string' ? text : undefined
    }
    return {
      read,
      type(text?: string) {
        const entered = text === undefined ? text : { values: { [field]: text }, touched: [field] }
        dispatch(formTyped(selectCurrentUserId(getState()), form, entered))
      },
      /** By now: somebody may have gone on typing. */
      latest: () => read(getState()),
    }
  }, [dispatch, getState, liveId, field])
  return { ...kept, typed: useSelector(kept.read) }
}
