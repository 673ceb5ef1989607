import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { isUnopened } from '../../domain/orderLists.ts'
import { updateBookingOpenedEvent } from '../../store/orders.ts'
import type { OrderProps } from './useOrder.ts'

/** Whoever looks at an order has opened it, however they came there: it is news no more. */
export function useOpened({ order, role }: OrderProps) {
  const dispatch = useDispatch()
  const isInFront = useIsFocused()
  const { _id: bookingId } = order
  const isNews = isUnopened(order, role)
  useEffect(() => {
    if (isNews && isInFront) dispatch(updateBookingOpenedEvent(bookingId, role))
  }, [bookingId, dispatch, isInFront, isNews, role])
}
