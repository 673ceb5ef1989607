import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { isUnread } from '../../domain/orders/conversations.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyMessages, selectInbox } from '../../store/messages/inbox.ts'
import { selectMessagesBadge } from '../../store/users/currentUserSelectors.ts'

/** Whether there is something to read in a list that is not on screen: the badge counts both. */
export function useNewsWith(role: TxRole) {
  const dispatch = useDispatch()
  const badge = useSelector(selectMessagesBadge)
  const read = useCallback(() => {
    if (badge) dispatch(fetchMyMessages(role, { isNewSearch: true }))
  }, [badge, dispatch, role])
  useFresh(read, { every: 60_000 })
  return useSelector(state =>
    selectInbox(role)(state).messagesToView.some(id => isUnread(state.entities.bookings[id]!, role)),
  )
}
