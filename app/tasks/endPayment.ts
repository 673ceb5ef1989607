/*
 * Leads each outcome of a payment to its end: a bought order is finished, the other two fail the
 * purchase. Before failing, the store learns where the order stands: an open one is kept with its
 * payment, one that is over is replaced by `null`.
 */
import { isPaidInFour } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import { orderFound } from '../store/checkout.ts'
import type { Task } from '../store/runner.ts'
import { failPurchase } from './failPurchase.ts'
import { finishPurchase } from './finishPurchase.ts'
import { refusalError, systemError } from './purchaseError.ts'
import type { Settled } from './settlePayment.ts'
import type { Services } from './watcher.ts'

/** Tells the buyer what became of a payment. */
export function endPayment(task: Task, services: Services, purchaseId: string, order: Booking, end: Settled) {
  switch (end.kind) {
    case 'bought':
      return finishPurchase(task, services, end.order)
    case 'open':
      task.put(orderFound(purchaseId, order._id, end.payment))
      return failPurchase(task, purchaseId, refusalError(end.payment, isPaidInFour(order)))
    case 'over':
      task.put(orderFound(purchaseId, null))
      return failPurchase(task, purchaseId, systemError('OrderExpired'))
  }
}
