import { isBought } from '../../domain/orders/purchase.ts'
import type { Booking, OrderLike } from '../../domain/records/records.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOrderPage } from '../../store/orders/orders.ts'

/** The bill of a whole show; the order's own price and title take its place where it cannot be had, or lacks the order. */
export function useLiveBill(order: Booking): { isWaiting: boolean; title: string; bill: OrderLike } {
  const { liveLineItems, reads } = useSelector(selectOrderPage(order._id))
  const title = liveLineItems?.liveTitle ?? order.attributes.protectedData?.liveName ?? ''
  const isWaiting = Boolean(order.liveId) && !liveLineItems && reads === 0
  // What is still to be paid is on no bill.
  return { isWaiting, title, bill: liveLineItems && isBought(order) ? { attributes: liveLineItems } : order }
}
