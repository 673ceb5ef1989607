import { txHasCompletedOffer } from '../../domain/orders/orderProcess.ts'
import { isOfShow, isPaidInRoom } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { navigate, push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'

/**
 * Leads to the page of the plant, which sells it at the price of the order. What was begun in a live show is paid there,
 * and in the checkout once the show is over.
 */
export function useOpenToPay(order: Booking) {
  const { _id: bookingId, listingId, liveId = '' } = order
  const show = useSelector(({ entities }) => entities.listings[liveId])
  return () => {
    if (!isOfShow(order))
      push('Listing', { screen: 'Listing', params: { listingId, bookingId, canBuyOffer: txHasCompletedOffer(order) } })
    else if (isPaidInRoom(order, show)) navigate('LiveSession', { liveId })
    else navigate('Checkout', { listingId, bookingId })
  }
}
