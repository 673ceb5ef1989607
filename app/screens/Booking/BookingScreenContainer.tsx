/*
 * Opens the page of one order, with congratulations first if it was just booked. The order is
 * requested in either case, so closing the congratulations leads to a page that may already have
 * its data.
 */
import { useState } from 'react'
import { OrderPage } from '../../components/orders/OrderPage.tsx'
import { useOrder } from '../../components/orders/useOrder.ts'
import { useDialogFocus } from '../../device/input/dialogFocus'
import type { BookingPage } from '../../navigation/routes.ts'
import { BookingScreen } from './BookingScreen.tsx'
import { BookingSkeleton } from './BookingSkeleton.tsx'
import { PurchaseCongratulations } from './PurchaseCongratulations.tsx'

/** The page of one order. A push can bring another one to an open page, which then starts anew. */
export const BookingScreenContainer = ({ route: { params = {} } }: { route: { params?: BookingPage } }) => {
  const { bookingId, hasJustBooked } = params
  // The flag belongs to the key because useState reads hasJustBooked only on mounting; without it,
  // the same order arriving as just booked would show no congratulations.
  return <Order key={`${bookingId} ${hasJustBooked}`} {...params} />
}

const Order = ({ bookingId = '', hasJustBooked = false, canLetAReview = false }: BookingPage) => {
  const [isCongratulating, setIsCongratulating] = useState(hasJustBooked)
  // It is read meanwhile.
  const order = useOrder(bookingId)
  // Becomes true only when congratulations were shown and then closed, not on a page that opened
  // without them.
  const page = useDialogFocus(hasJustBooked && !isCongratulating)
  if (isCongratulating)
    return <PurchaseCongratulations handleHideCongratulationsBuy={() => setIsCongratulating(false)} />
  return (
    <OrderPage {...order} ref={page} loading={<BookingSkeleton />}>
      {known => <BookingScreen {...known} isFresh={order.isFresh} wantsReview={canLetAReview} />}
    </OrderPage>
  )
}
