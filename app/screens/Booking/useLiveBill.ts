import type { Booking, OrderLike } from '../../domain/records/records.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOrderPage } from '../../store/orders/orders.ts'

/** The bill of a whole show; the order's own price and title take its place where it cannot be had. */
export function useLiveBill(order: Booking): { isWaiting: boolean; title: string; bill: OrderLike } {
  const { liveLineItems, reads } = useSelector(selectOrderPage(order._id))
  const title = liveLineItems?.liveTitle ?? order.attributes.protectedData?.liveName ?? ''
  if (!order.liveId || !liveLineItems) return { isWaiting: Boolean(order.liveId) && reads === 0, title, bill: order }
  return { isWaiting: false, title, bill: { attributes: liveLineItems } }
}
