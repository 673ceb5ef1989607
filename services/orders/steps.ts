/*
 * Moves an order from one state to the next and carries out what follows from it. `stepped` works
 * out the new order without storing anything and refuses a step that the state does not allow;
 * `takeStep` calls it first, so such a step touches no review, stock or payment. The order is
 * saved last, as `notify` hands it back.
 */
import type { Money } from '../../app/domain/money.ts'
import { Refusal } from '../http/refusal.ts'
import { mergeData } from '../marketplace/merge.ts'
import { settleIntent } from '../payments/intents.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { notify } from './notices.ts'
import { stateOf, stateWith, type Step } from './process.ts'
import { leaveReview } from './reviews.ts'
import { moveStock } from './stock.ts'

/**
 * Subtracting from 0 keeps an amount of 0 from becoming -0.
 */
const negated = ({ amount, currency }: Money): Money => ({ amount: 0 - amount, currency })
const nothing = (total?: Money): Money | undefined => total && { ...total, amount: 0 }

const refunded = (order: Order): Order => ({
  ...order,
  lineItems: order.lineItems.flatMap(line => [line, { ...line, lineTotal: negated(line.lineTotal), reversal: true }]),
  payinTotal: nothing(order.payinTotal),
  payoutTotal: nothing(order.payoutTotal),
})

/** The order itself after a step. */
export const stepped = (order: Order, { transition, by, createdAt, params, changes }: Step): Order => {
  const to = stateWith(stateOf(order), transition)
  if (!to) throw new Refusal(409, 'transaction-invalid-transition', `${transition} is not possible now.`)
  // `transitions` and `protectedData` come after `changes`, so `changes` cannot replace them.
  const next = {
    ...order,
    ...changes,
    transitions: [...order.transitions, { transition, createdAt, by }],
    protectedData: mergeData(order.protectedData, params?.protectedData),
  }
  // Reversals are made from the merged order, so they match line items that came with `changes`
  // too.
  return to === 'canceled' ? refunded(next) : next
}

/** Takes a step with all that follows from it: stock, a review, what the other side is told. */
export const takeStep = (store: Store, order: Order, step: Step): Order => {
  const next = stepped(order, step)
  leaveReview(store, next, step)
  moveStock(store, order, next)
  settleIntent(store, next, stateOf(next))
  return store.save('orders', notify(store, next, step.by))
}
