import { sellListingQuery } from '../../api/live/liveService.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { isFinalRefusal } from '../../domain/errors.ts'
import { getMoney } from '../../domain/money.ts'
import { isBought, isOfShow, isToPay } from '../../domain/orders/purchase.ts'
import { shippingPaidFor } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
import { purchaseTold } from '../../store/buying/checkout.ts'
import { saleNoted } from '../../store/live/purchase.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import {
  selectCurrentUserId,
  selectCurrentUserProfilePicture,
  selectCurrentUserUserName,
} from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { notesUnder } from '../notes.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const untoldSales = notesUnder(storageKeys.untoldSale)

/** To be noted before any money is taken: phones end an app at any moment. */
export const oweSale = untoldSales.add

const saleOf = (task: Task, { liveId = '', listingId = '', ...order }: Booking) => ({
  liveId,
  listingId,
  userId: selectCurrentUserId(task.state()),
  shippingCost: getMoney(shippingPaidFor(order)),
  buyerDisplayName: selectCurrentUserUserName(task.state()),
  buyerAvatarUrl: selectCurrentUserProfilePicture(task.state()) || undefined,
})

/** Host and viewers hear of a sale from the live service, which is told until it has taken it. */
async function tellSale(task: Task, { client }: Services, orderId: string, paid?: Booking) {
  const rest = backoffOf(task)
  for (let order = paid; ; order = undefined) {
    if (!order) {
      const { status, transformed } = await task.run(readOrder(client, orderId))
      order = transformed?.bookings[orderId]
      // Whoever sees to its payment tells how that ends.
      if (order && !isBought(order) && isToPay(order)) return
      if (isFinalRefusal(status) || (order && !isBought(order))) return untoldSales.remove(task, orderId)
    }
    if (order && (await task.run(sellListingQuery(saleOf(task, order)))).ok) return untoldSales.remove(task, orderId)
    await rest()
  }
}

export const salesWatcher: AppWatcher = ({ every, latest }, services) => {
  every(purchaseTold, (task, { orderId }) => {
    const order = task.state().entities.bookings[orderId]
    if (!order?.liveId || !isOfShow(order)) return undefined
    const { listingId, shippingCost } = saleOf(task, order)
    task.put(saleNoted(order.liveId, { listingId, shippingCost }))
    oweSale(task, orderId)
    return tellSale(task, services, orderId, order)
  })

  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    const owed = await untoldSales.all(task)
    await Promise.all(owed.map(orderId => tellSale(task, services, orderId)))
  })
}
