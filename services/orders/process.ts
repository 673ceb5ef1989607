import { type OrderState, type TransitionName, txProcessGraph } from '../../app/domain/orders/orderGraph.ts'
import type { TxActor } from '../../app/domain/orders/orderProcess.ts'
import type { Data } from '../../app/domain/records/records.ts'
import type { Order } from '../records.ts'

export interface Step {
  readonly transition: string
  readonly by: TxActor
  readonly createdAt: string
  readonly params?: Data
  /** What becomes of the order itself, such as a new price. */
  readonly changes?: Partial<Order>
}

export type StepName = TransitionName | 'transition/initial-bid' | 'transition/request-payment-sync'

type Steps = Readonly<Partial<Record<StepName, OrderState>>>
type States = Readonly<Partial<Record<OrderState, { readonly on?: Steps }>>>

const paySync = { 'transition/request-payment-sync': 'pending-payment' } as const
const payByOperator = { 'transition/force-payment': 'purchased', 'transition/auto-payment': 'purchased' } as const

/** What the app's own description of the process leaves out: bids, payments on other pages, and paying again. */
const furtherStates: States = {
  initial: { on: { 'transition/initial-bid': 'bidded', ...paySync } },
  bidded: { on: { 'transition/request-payment-after-reserve-bid': 'pending-reserve-confirm' } },
  // Who buys after a question pays like anybody else.
  enquiry: { on: { 'transition/request-payment': 'pending-payment', ...paySync } },
  'pending-confirm': { on: { ...payByOperator, ...paySync } },
  'pending-confirm-offer': { on: paySync },
  'pending-payment': {
    on: {
      'transition/request-payment': 'pending-payment',
      'transition/request-payment-after-enquiry': 'pending-payment',
      'transition/request-offer-payment': 'pending-payment',
      ...payByOperator,
      ...paySync,
    },
  },
}

const edges = [txProcessGraph.states as States, furtherStates].flatMap(states =>
  Object.entries(states).flatMap(([from, { on = {} }]) =>
    Object.entries(on).map(([step, to]) => ({ from, step: step as StepName, to })),
  ),
)

const minute = 60_000
const day = 1440 * minute

/**
 * Who takes a step: `backend` stands for calls of the own backend, which know who may. A number says that the step is
 * taken by itself, once the order has stood still for so many milliseconds.
 */
const rules: Readonly<Record<StepName, 'customer' | 'provider' | 'operator' | 'system' | 'backend' | number>> = {
  'transition/enquire': 'customer',
  'transition/negotiate-amount': 'backend',
  'transition/negotiate-amount-after-enquiry': 'backend',
  'transition/customer-update-offer': 'backend',
  'transition/provider-update-offer': 'backend',
  'transition/customer-accept-offer': 'backend',
  'transition/provider-accept-offer': 'backend',
  'transition/initial-bid': 'backend',
  'transition/request-payment-after-bid': 'system',
  'transition/request-payment-after-reserve-bid': 'system',
  'transition/accept-reserve-bid': 'provider',
  'transition/expire-reserve-pending': 5 * day,
  'transition/request-payment': 'backend',
  'transition/request-payment-after-enquiry': 'backend',
  'transition/request-offer-payment': 'backend',
  'transition/request-payment-sync': 'backend',
  'transition/expire-payment': 15 * minute,
  'transition/confirm-payment': 'customer',
  'transition/force-payment': 'operator',
  'transition/auto-payment': 'operator',
  'transition/mark-delivered': 'provider',
  'transition/cancel': 'operator',
  'transition/auto-cancel': 14 * day,
  'transition/mark-received-from-purchased': 'customer',
  'transition/mark-received': 'customer',
  'transition/auto-mark-received': 14 * day,
  'transition/dispute': 'customer',
  'transition/received-dispute': 'customer',
  'transition/auto-mark-received-from-dispute-phase': 3 * day,
  'transition/mark-received-from-disputed': 'operator',
  'transition/cancel-from-disputed': 'operator',
  'transition/auto-cancel-from-disputed': 30 * day,
  'transition/auto-complete': 0,
  'transition/review-1-by-customer': 'customer',
  'transition/review-1-by-provider': 'provider',
  'transition/review-2-by-customer': 'customer',
  'transition/review-2-by-provider': 'provider',
  'transition/expire-review-period': 14 * day,
  'transition/expire-provider-review-period': 14 * day,
  'transition/expire-customer-review-period': 14 * day,
}

export const ruleOf = (step: string) => (Object.hasOwn(rules, step) ? rules[step as StepName] : undefined)

/** Where a step leads an order from a state; nowhere if that state does not allow it. */
export const stateWith = (state: OrderState, asked: string) =>
  edges.find(({ from, step }) => from === state && step === asked)?.to

/** Where an order is after its last step. */
export const stateAfterStep = (last?: string): OrderState => edges.find(({ step }) => step === last)?.to ?? 'initial'

export const stateOf = ({ transitions }: Order) => stateAfterStep(transitions.at(-1)?.transition)

const hasBeenIn = ({ transitions }: Order, ...states: readonly OrderState[]) =>
  transitions.some(({ transition }) => states.includes(stateAfterStep(transition)))

/** Whether its price comes from an auction or from an offer that was accepted. */
export const hasAgreedPrice = (order: Order) => hasBeenIn(order, 'pending-confirm', 'pending-confirm-offer')
export const hasBeenNegotiated = (order: Order) => hasBeenIn(order, 'negotiation')

/** Whether there is money for it that was not given back. */
export const hasBeenPaid = (order: Order) => hasBeenIn(order, 'purchased') && stateOf(order) !== 'canceled'

/** What an order does by itself unless somebody comes first, and how long it stands still before. */
export const stepsByTime = (state: OrderState) =>
  edges.flatMap(({ from, step }) => {
    const wait = rules[step]
    return from === state && typeof wait === 'number' ? [{ step, wait }] : []
  })
