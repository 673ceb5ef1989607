import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import { isUnread } from '../../domain/orders/conversations.ts'
import { txIsInNegotiation } from '../../domain/orders/orderProcess.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { selectUnsent } from '../../store/messages/unsent.ts'
import { selectMessagesBadge } from '../../store/users/currentUserSelectors.ts'

/** Whoever comes for the news of a negotiation finds its offer open, once it is known how that stands now. */
export function useOfferOnArrival({ order, role }: OrderProps, isFresh: boolean, open: () => void) {
  const { getState } = useStore()
  const badge = useSelector(selectMessagesBadge) ?? 0
  const isNews = isUnread(order, role)
  // Something else may lie over the chat by then, and would have the offer before it.
  const isInFront = useIsFocused()
  const arrival = useRef({ badge, isNews, isOver: false })
  // Before the marks are taken away for having been seen.
  useEffect(() => {
    const { current } = arrival
    current.isNews ||= isNews
    if (!isFresh || !isInFront || current.isOver) return
    current.isOver = true
    const isMine = getStandingOffer(order)?.by === role
    // Where the order took long to come, they may have begun to write.
    if (selectUnsent(order._id)(getState()).draft) return
    if (txIsInNegotiation(order) && (isMine ? current.badge > 0 : current.isNews)) open()
  })
}
