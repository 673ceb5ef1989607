import { Refusal } from '../http/refusal.ts'
import { ordersOfShow, shippingPaidFor, soldIn } from '../orders/ofShow.ts'
import { hasBeenPaid } from '../orders/process.ts'
import type { Show } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import { tellOfPlant } from './plants.ts'

/** What somebody has in the show, whether the app has recorded it or not. */
export const soldListings = (store: Store, show: Show, userId: unknown) =>
  soldIn(store, show.id, userId).map(order => ({
    listingId: order.listingId,
    shippingCost: shippingPaidFor(order) / 100,
  }))

interface Sale {
  readonly listingId: unknown
  readonly userId: unknown
  readonly buyerDisplayName?: unknown
  readonly buyerAvatarUrl?: unknown
}

/** Tells the show that somebody has bought. The paid order proves it; told again, it counts once. */
export const recordSale = (services: Services, show: Show, { listingId, userId, ...buyer }: Sale) => {
  const { store } = services
  const paid = ordersOfShow(store, show.id).filter(
    order => order.listingId === listingId && order.customerId === userId && hasBeenPaid(order),
  )
  if (paid.length === 0) throw new Refusal(409, 'sale-not-paid', 'This buyer has not paid for the plant.')
  const order = paid.find(({ id }) => !show.sales.some(({ orderId }) => orderId === id))
  if (!order) return
  const sale = { orderId: order.id, listingId: order.listingId, userId: order.customerId }
  const { plants } = store.save('shows', { ...show, sales: [...show.sales, sale] })
  const plant = plants.find(known => known.listingId === listingId)
  // The host's shop is on sale in the show, too, without a record there.
  if (plant) tellOfPlant(services, show.id, plant, { type: 'update', ...buyer })
}
