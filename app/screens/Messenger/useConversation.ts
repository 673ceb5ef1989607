import { useCallback, useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/useFresh.ts'
import { fetchConversation, selectChat } from '../../store/conversation.ts'
import { selectMessagesBadge } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { clearMessagesBadge } from '../../store/user.ts'

/** Not everybody gets pushes. */
const aboutTenSeconds = 10_000

/** Keeps a conversation up to date while somebody looks. */
export function useConversation(txId: string) {
  const dispatch = useDispatch()
  const read = useCallback(() => void dispatch(fetchConversation(txId)), [dispatch, txId])
  useFresh(read, { every: aboutTenSeconds })

  const badge = useSelector(selectMessagesBadge) ?? 0
  const [badgeOnArrival] = useState(badge)
  useEffect(() => {
    if (badgeOnArrival > 0) dispatch(clearMessagesBadge())
  }, [badgeOnArrival, dispatch])
  useEffect(() => {
    if (badge > 0) read()
  }, [badge, read])

  return { conversation: useSelector(({ entities }) => entities.conversations[txId]), ...useSelector(selectChat(txId)) }
}
