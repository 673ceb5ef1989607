import { useCallback, useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { isUnread } from '../../domain/orders/conversations.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchConversation, selectChat } from '../../store/messages/conversation.ts'
import { selectMessagesBadge } from '../../store/users/currentUserSelectors.ts'
import { clearMessagesBadge } from '../../store/users/user.ts'

/** Not everybody gets pushes. */
const aboutTenSeconds = 10_000

/** Keeps a conversation up to date while somebody looks. */
export function useConversation({ order, role }: OrderProps) {
  const txId = order._id
  const dispatch = useDispatch()
  const read = useCallback(() => void dispatch(fetchConversation(txId)), [dispatch, txId])
  useFresh(read, { every: aboutTenSeconds })
  const chat = useSelector(selectChat(txId))
  // One lost answer is made up for soon, and no news; after another one, the pace above is fast enough.
  useKeepTrying(chat.isBehind ? null : chat.error, read)

  const badge = useSelector(selectMessagesBadge) ?? 0
  // What is news here takes the badge away with its mark.
  const [isBadgeOld] = useState(badge > 0 && !isUnread(order, role))
  useEffect(() => {
    if (isBadgeOld) dispatch(clearMessagesBadge())
  }, [dispatch, isBadgeOld])
  useEffect(() => {
    if (badge > 0) read()
  }, [badge, read])

  return { conversation: useSelector(({ entities }) => entities.conversations[txId]), ...chat }
}
