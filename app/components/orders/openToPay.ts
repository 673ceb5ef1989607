import { txHasCompletedOffer } from '../../domain/orders/orderProcess.ts'
import type { Booking } from '../../domain/records/records.ts'
import { push } from '../../navigation/service.ts'

/** The page of the plant, which sells it at the price of the order. */
export const openToPay = (order: Booking) =>
  push('Listing', {
    screen: 'Listing',
    params: { listingId: order.listingId, bookingId: order._id, canBuyOffer: txHasCompletedOffer(order) },
  })
