import { useState } from 'react'
import { useOrder } from '../../components/orders/useOrder.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

/** The order that the page was opened to pay, and whether it has been read since, or is not theirs. */
export function useOrderToPay(bookingId?: string) {
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const { isFresh, isNotFound } = useOrder(isSignedIn ? bookingId : undefined)
  const [readId, setReadId] = useState<string>()
  // What the page shows stays while the order is read again.
  if (bookingId !== readId && (isFresh || isNotFound)) setReadId(bookingId)
  const booking = useSelector(state => state.entities.bookings[bookingId ?? ''])
  return { booking, isBookingRead: bookingId !== undefined && bookingId === readId }
}
