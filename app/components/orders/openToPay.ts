import { txHasCompletedOffer } from '../../domain/orders/orderProcess.ts'
import { isOfShow } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { navigate, push } from '../../navigation/service.ts'

/** The page of the plant, which sells it at the price of the order; what was begun in a live show is paid there. */
export function openToPay(order: Booking) {
  const { _id: bookingId, listingId, liveId } = order
  if (isOfShow(order)) return navigate('LiveSession', { liveId })
  push('Listing', { screen: 'Listing', params: { listingId, bookingId, canBuyOffer: txHasCompletedOffer(order) } })
}
