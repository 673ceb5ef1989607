import type { OrderLike } from '../records/records.ts'
import { stateAfter, type TransitionName, txProcessGraph } from './orderGraph.ts'
import * as process from './orderProcess.ts'

/** What somebody wants to come of an order: whichever of its steps leads there from where the order is. */
export interface Goal {
  readonly by: process.TxRole
  readonly steps: readonly TransitionName[]
}

export const goals = {
  ship: { by: 'provider', steps: [process.TRANSITION_MARK_DELIVERED] },
  receive: {
    by: 'customer',
    steps: [process.TRANSITION_MARK_RECEIVED, process.TRANSITION_MARK_RECEIVED_FROM_PURCHASED],
  },
  /** The seller takes what was bid, though it is less than they wanted. */
  acceptBid: { by: 'provider', steps: [process.TRANSITION_ACCEPT_RESERVE_BID] },
  dispute: { by: 'customer', steps: [process.TRANSITION_DISPUTE, process.TRANSITION_RECEIVED_DISPUTE] },
} as const satisfies Record<string, Goal>

/** Both sides can review each other at once: whoever is second takes another step. */
export const reviewing = {
  customer: {
    by: 'customer',
    steps: [process.TRANSITION_REVIEW_1_BY_CUSTOMER, process.TRANSITION_REVIEW_2_BY_CUSTOMER],
  },
  provider: {
    by: 'provider',
    steps: [process.TRANSITION_REVIEW_1_BY_PROVIDER, process.TRANSITION_REVIEW_2_BY_PROVIDER],
  },
} as const satisfies Record<process.TxRole, Goal>

/** A final state leads nowhere. */
interface State {
  readonly on?: object
  readonly type?: 'final'
}
const states: Readonly<Record<string, State | undefined>> = txProcessGraph.states

/** The step that can be taken now, if any can. */
export function stepTo({ steps }: Goal, order: OrderLike | undefined) {
  const { on = {} } = states[stateAfter(process.txLastTransition(order)) ?? ''] ?? {}
  return steps.find(step => step in on)
}

export const canReach = (goal: Goal, order: OrderLike, role: process.TxRole) =>
  goal.by === role && stepTo(goal, order) !== undefined

/** Whether one side may say now what it thinks of the other. */
export const mayReview = (order: OrderLike, role: process.TxRole) => canReach(reviewing[role], order, role)

export const isReached = ({ steps }: Goal, order: OrderLike | undefined) =>
  order?.attributes?.transitions?.some(({ transition }) => steps.includes(transition as TransitionName)) ?? false
