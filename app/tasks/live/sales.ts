import { sellListingQuery } from '../../api/live/liveService.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { isFinalRefusal } from '../../domain/errors.ts'
import { getMoney } from '../../domain/money.ts'
import { isBought, isOfShow } from '../../domain/orders/purchase.ts'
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
    const read = order ? undefined : await task.run(readOrder(client, orderId))
    order ??= read?.transformed?.bookings[orderId]
    // Once the money has gone back, there is no sale any more.
    if (isFinalRefusal(read?.status) || (order && !isBought(order))) break
    if (order && (await task.run(sellListingQuery(saleOf(task, order)))).ok) break
    await rest()
  }
  untoldSales.remove(task, orderId)
}

export const salesWatcher: AppWatcher = ({ every, latest }, services) => {
  every(purchaseTold, (task, { orderId }) => {
    const order = task.state().entities.bookings[orderId]
    if (!order?.liveId || !isOfShow(order)) return undefined
    const { listingId, shippingCost } = saleOf(task, order)
    task.put(saleNoted(order.liveId, { listingId, shippingCost }))
    untoldSales.add(task, orderId)
    return tellSale(task, services, orderId, order)
  })

  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    const owed = await untoldSales.all(task)
    await Promise.all(owed.map(orderId => tellSale(task, services, orderId)))
  })
}
