import { payByCard, payInFour } from '../../device/payments/payments'
import { payerOf } from '../../domain/buying/payer.ts'
import { intentOf } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import { paymentPageOpened, type PaymentWay } from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import type { Task } from '../../store/runner.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Asks the provider for the money. What became of that is to be asked: an answer can get lost. */
export function chargeOrder(task: Task, purchaseId: string, order: Booking, way: PaymentWay, isKept = false) {
  const { secret = '' } = intentOf(order)
  if (!way.isInFour) return task.wait(payByCard(secret, way.cardId, isKept))
  const visit = async (url: string) => {
    task.put(paymentPageOpened(purchaseId, url))
    await task.waitForState(state => !selectPurchase(state, purchaseId).paymentPage)
  }
  const { shippingAddressTo } = order.attributes.protectedData ?? {}
  return task.wait(payInFour(secret, payerOf(selectMyUser(task.state()), shippingAddressTo), visit))
}
