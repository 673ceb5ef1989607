import { randomBytes } from 'node:crypto'
import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import { Refusal } from '../http/refusal.ts'
import type { Intent, Order } from '../records.ts'
import type { Store } from '../store.ts'

const random = () => randomBytes(12).toString('hex')

export const intentOf = (store: Store, { intentId }: Pick<Order, 'intentId'>) =>
  intentId ? store.get('intents', intentId) : undefined

/** Whether its money was taken; what went back since counts, too. */
export const isPaid = (intent?: Intent) => intent?.status === 'succeeded' || intent?.status === 'refunded'

/** Opens a payment for an order, in place of the one before. */
export const openIntent = (store: Store, order: Order, method: Intent['method'], amount: number) => {
  const before = intentOf(store, order)
  if (before) store.save('intents', { ...before, status: 'canceled' })
  const id = `pi_${random()}`
  return store.save('intents', {
    id,
    orderId: order.id,
    customerId: order.customerId,
    amount,
    method,
    status: 'requires_payment_method',
    secret: `${id}_secret_${random()}`,
  })
}

/** What becomes of the payment when its order comes into a state: nobody pays for what they do not get. */
export const settleIntent = (store: Store, order: Order, state: OrderState) => {
  const intent = intentOf(store, order)
  if (!intent) return
  if (state === 'canceled' || state === 'payment-expired')
    store.save('intents', { ...intent, status: isPaid(intent) ? 'refunded' : 'canceled' })
  // An operator may have taken the money without the buyer.
  else if (state === 'purchased') store.save('intents', { ...intent, status: 'succeeded' })
}

/** An intent that can still be paid. */
export const toPay = (intent?: Intent): Intent => {
  if (intent && intent.status !== 'canceled') return intent
  throw new Refusal(400, 'payment_intent_unexpected_state', 'This payment is no longer open. Nothing was charged.', {
    type: 'invalid_request_error',
  })
}
