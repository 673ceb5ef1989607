import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { isFinalRefusal } from '../../domain/errors.ts'
import { getDeadline } from '../../domain/orders/orderActions.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import type { Booking } from '../../domain/records/records.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchBooking, selectOrderPage } from '../../store/orders/orders.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'
import { useKeepTrying } from '../ui/hooks/useKeepTrying.ts'

/** An order, and on which side of it the person is. */
export interface OrderProps {
  readonly order: Booking
  readonly role: TxRole
}

const aboutAMinute = 60_000

/** Keeps an order up to date while a screen shows it, if it has one; known ones are there at once, and fresh once read. */
export function useOrder(bookingId: string | undefined) {
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)
  const order = useSelector(({ entities }) => entities.bookings[bookingId ?? ''])
  const { error, isBehind, isLoading, reads } = useSelector(selectOrderPage(bookingId ?? ''))
  const [earlier, setEarlier] = useState({ bookingId, reads })
  if (earlier.bookingId !== bookingId) setEarlier({ bookingId, reads })
  const read = useCallback(() => {
    if (bookingId !== undefined) dispatch(fetchBooking(bookingId))
  }, [bookingId, dispatch])
  useFresh(read, { every: aboutAMinute })
  // The orders of others are refused.
  const isNotFound = isFinalRefusal(error?.status) || error?.status === 403
  const isTimeUp = useClock(now => order !== undefined && now >= (getDeadline(order) ?? Infinity))
  useKeepTrying(isLoading || isNotFound ? null : (error ?? (isTimeUp && reads)), read)

  // A price preview or a list may have told of it without saying whose it is.
  const { providerId, customerId } = order ?? {}
  const role: TxRole | undefined =
    myId === '' ? undefined : myId === providerId ? 'provider' : myId === customerId ? 'customer' : undefined
  return {
    known: order && role ? { order, role } : undefined,
    error,
    isBehind,
    isNotFound,
    isLoading,
    isFresh: earlier.bookingId === bookingId && reads > earlier.reads && !error,
  }
}
