import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { isUnread } from '../../domain/orders/conversations.ts'
import { isUnopened } from '../../domain/orders/orderLists.ts'
import { updateBookingOpenedEvent, updateMessageBookingEvent } from '../../store/orders/orders.ts'
import type { OrderProps } from './useOrder.ts'

type Opened = typeof updateBookingOpenedEvent | typeof updateMessageBookingEvent

/** Whoever looks at news has seen it, however they came there, and again whatever comes in meanwhile. */
function useSeen({ order: { _id: bookingId }, role }: OrderProps, isNews: boolean, opened: Opened) {
  const dispatch = useDispatch()
  const isInFront = useIsFocused()
  useEffect(() => {
    if (isNews && isInFront) dispatch(opened(bookingId, role))
  }, [bookingId, dispatch, isInFront, isNews, opened, role])
}

/** On whatever counts as the page of an order. */
export const useOpened = (known: OrderProps, isItsPage = true) =>
  useSeen(known, isItsPage && isUnopened(known.order, known.role), updateBookingOpenedEvent)

/** Where the messages of an order are read. */
export const useRead = (known: OrderProps) =>
  useSeen(known, isUnread(known.order, known.role), updateMessageBookingEvent)
