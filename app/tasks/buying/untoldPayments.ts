import { storage } from '../../device/storage/storage'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { storageKeys } from '../storageKeys.ts'

// One key a payment, so that two at once cannot undo each other.
const keyOf = (task: Task, orderId = '') =>
  `${storageKeys.untoldPayment}${selectCurrentUserId(task.state())}_${orderId}`

/** The orders for which the person began to pay on this device without having heard how that ended. */
export async function untoldPayments(task: Task) {
  const start = keyOf(task)
  // Without them, what the marketplace knows still gets settled.
  const keys = await task.wait(storage.keys().catch(() => []))
  return keys.filter(key => key.startsWith(start)).map(key => key.slice(start.length))
}

/** Phones end an app at any moment, and a session can be lost. */
export const owePaymentNews = (task: Task, orderId: string) => task.spawn(() => storage.set(keyOf(task, orderId), ''))
export const paymentNewsTold = (task: Task, orderId: string) => task.spawn(() => storage.remove([keyOf(task, orderId)]))
