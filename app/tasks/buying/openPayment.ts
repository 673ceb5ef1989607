import { updatePiMetadata } from '../../api/backendOperations.ts'
import { type PaymentOptions, type Purchase, requestPayment } from '../../api/buying/purchase.ts'
import { intentOf } from '../../domain/orders/purchase.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

/** Begins an order or moves it on, with a new payment. The one before can no longer go through, unless it already has. */
export async function openPayment(task: Task, services: Services, purchase: Purchase, options: PaymentOptions) {
  const token = await task.wait(services.tokenStore.getToken())
  const answer = await task.run(requestPayment(purchase, token, options))
  const { bookings, bookingId = '' } = answer.transformed ?? {}
  const { id: paymentIntentId } = intentOf(bookings?.[bookingId])
  if (paymentIntentId) task.spawn(() => updatePiMetadata({ paymentIntentId, listingId: purchase.listingId }, token))
  return answer
}
